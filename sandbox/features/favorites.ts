import type { World } from "../World";

export function favorites(_world: World) {}
