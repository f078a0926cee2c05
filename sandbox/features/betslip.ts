import type { World } from "../World";

export function betslip(_world: World) {}
