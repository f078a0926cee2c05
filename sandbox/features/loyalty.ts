import type { Feature } from "./allFeatures";
import { exchange } from "./loyalty/exchange";
import { programme } from "./loyalty/programme";
import { shop } from "./loyalty/shop";

/** Bets earn points, which raise the player's level, buy things or become money. */
export const loyalty: Feature = (world) => {
  programme(world);
  exchange(world);
  shop(world);
};
