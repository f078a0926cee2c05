import type { JsonMap } from "@/core/backend/protocol";
import { dudTypes } from "@/core/bets/dudTypes";
import { runningPlatform } from "@/core/platform/runningPlatform";
import { selectionOdds } from "../BetslipSelection";
import { type DudCard, totalStake } from "../cards/DudCard";

/** How the backend knows the app. */
const sources = { android: 102, ios: 103 } as const;

/** The price of outcomes that are combined is made by the backend: it takes it as it is by then. */
const acceptAny = 2;

/** A bet with outcomes of one game at one price; others may stand beside them. */
export const buildDudBuilderDud = (card: DudCard): JsonMap => ({
  Source: sources[runningPlatform],
  Type: dudTypes[card.type].code,
  AcceptTypeId: acceptAny,
  OddType: 0,
  EachWay: false,
  IsSuperDud: card.isSuperDud,
  Amount: totalStake(card).toNumber(),
  Events: card.selections.map((selection) => {
    const { eventId: SelectionId, gameId, name = "" } = selection;
    const odds = card.matchOdds.get(gameId);
    return odds
      ? {
          Coeficient: odds.toNumber(),
          SelectionId,
          DudBuilderMatchId: gameId,
          SelectionName: name,
        }
      : { SelectionId, Coeficient: selectionOdds(selection)?.toNumber() ?? -1 };
  }),
});
