import type { World } from "../World";

export function results(_world: World) {}
