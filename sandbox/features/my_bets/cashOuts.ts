import type { World } from "../../World";

/** What the bookmaker offers for open bets, and the rules by which they are sold. */
export function cashOuts(_world: World) {}
