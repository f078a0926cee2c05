import type { DudRecordSelection } from "@/core/bets/DudRecord";
import { type BetslipSelection, createSelection } from "../BetslipSelection";

/** An outcome of a placed bet as it would lie in the slip. Broken: nobody can bet on it any more. */
export const toSelection = (placed: DudRecordSelection): BetslipSelection => ({
  ...createSelection({
    eventId: placed.selectionId,
    gameId: placed.gameId,
    marketId: placed.marketId,
    price: placed.coefficient.toNumber(),
    eventType: placed.spEnabled ? "startingPrice" : "regular",
  }),
  name: placed.eventName,
  marketName: placed.marketName,
  team1Name: placed.team1,
  team2Name: placed.team2,
  sportId: placed.sportId,
  startTime: placed.gameStartDate,
  isLoaded: true,
  broken:
    placed.status !== "notResulted" ||
    placed.gameEndTime !== undefined ||
    placed.coefficient.isZero(),
});
