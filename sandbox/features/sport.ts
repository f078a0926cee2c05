import type { World } from "../World";

/** What can be bet on; `world.sport` holds it, and moves it. */
export function sport(world: World) {
  world.source("betting", () => world.sport.store);
}
