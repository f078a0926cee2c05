import type { World } from "../World";

export function notices(_world: World) {}
