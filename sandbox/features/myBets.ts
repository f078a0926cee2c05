import type { World } from "../World";
import { cashOuts } from "./my_bets/cashOuts";
import { explanations } from "./my_bets/explanations";
import { gifts } from "./my_bets/gifts";
import { history } from "./my_bets/history";
import { sharing } from "./my_bets/sharing";

/** Placed bets: their history, cash-out and settlement by the final scores. */
export function myBets(world: World) {
  history(world);
  cashOuts(world);
  gifts(world);
  sharing(world);
  explanations(world);
}
