import type { World } from "../World";

export function casino(_world: World) {}
