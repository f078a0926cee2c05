/** Browsers have no haptics. */
export function hapticClick(_strength: "light" | "medium") {}
