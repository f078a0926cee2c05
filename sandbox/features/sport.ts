import type { World } from "../World";

/** The source of everything that can be bet on: the store of `world.sport`. */
export function sport(world: World) {
  world.source("betting", () => world.sport.store);
}
