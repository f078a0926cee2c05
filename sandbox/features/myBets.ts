import type { World } from "../World";

export function myBets(_world: World) {}
