import type { Feature } from "./allFeatures";
import { exchange } from "./loyalty/exchange";
import { programme } from "./loyalty/programme";
import { shop } from "./loyalty/shop";

/** Bets earn points. They lift the player, buy things and become money. */
export const loyalty: Feature = (world) => {
  programme(world);
  exchange(world);
  shop(world);
};
