import type { World } from "../World";

export function registration(_world: World) {}
