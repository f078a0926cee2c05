import type { World } from "../World";
import { cashOuts } from "./my_bets/cashOuts";
import { gifts } from "./my_bets/gifts";
import { history } from "./my_bets/history";

/** The bets that players have placed, until they are settled by the final scores. */
export function myBets(world: World) {
  history(world);
  cashOuts(world);
  gifts(world);
}
