import type { World } from "../World";

export function rewards(_world: World) {}
