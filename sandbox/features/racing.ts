import type { World } from "../World";

export function racing(_world: World) {}
