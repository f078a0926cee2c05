/** Nobody feels a browser. */
export function hapticClick(_strength: "light" | "medium") {}
