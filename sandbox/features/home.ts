import type { World } from "../World";

export function home(_world: World) {}
