import type { World } from "../World";

export function search(_world: World) {}
