import type { World } from "../World";

export function wallet(_world: World) {}
