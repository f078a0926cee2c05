import type { CouponTabItem } from "@/core/config/couponTabs";
import type { BetslipSelection } from "../BetslipSelection";
import { type DudBuilderMatches, dudBuilderGroups, ordinarySelections } from "./dudBuilderGroups";
import { markConflicts, withConflict } from "./markConflicts";
import { type BetOffer, offerBets } from "./offerBets";

type Selections = readonly BetslipSelection[];

/**
 * The bets that a tab offers for the picks. On the tab for multiples, outcomes combined by the bet
 * builder are part of the multiple, at their combined price. On other tabs, they make a separate bet.
 */
export function offerBetsOfTab(
  { tab, dudTypes }: CouponTabItem,
  selections: Selections,
  matches: DudBuilderMatches,
  systemSize: number,
  /** A placed bet is being changed: it can only be replaced by one bet, never by several singles. */
  isEditing = false,
): readonly BetOffer[] {
  const groups = dudBuilderGroups(selections, matches);
  if (tab === "multipleTab" && groups.size > 0) {
    const matchOdds = new Map([...groups].map(([gameId, { odds }]) => [gameId, odds]));
    const marked = markConflicts(selections, matches);
    return offerBets(dudTypes, marked, systemSize).map((offer) => ({ ...offer, matchOdds }));
  }
  const ordinary = markConflicts(ordinarySelections(selections, matches));
  const [first] = ordinary;
  const isOneGame = ordinary.length > 1 && ordinary.every(({ gameId }) => gameId === first?.gameId);
  const isApart = isOneGame && tab !== "multipleTab" && !isEditing;
  const types = isApart ? (["single"] as const) : dudTypes;
  return [
    ...offerBets(types, ordinary, systemSize).map((offer) =>
      offer.type === "single" ? markBeside(offer, matches) : offer,
    ),
    ...[...groups].map(([gameId, { odds, legs }]) => ({
      key: `dudBuilder ${gameId}`,
      type: "dudBuilder" as const,
      selections: legs,
      minSize: legs.length,
      maxSize: legs.length,
      betCount: 1,
      matchOdds: new Map([[gameId, odds]]),
    })),
  ];
}

/** Marks singles of games that have a combined price: the bet builder refused to combine them. */
const markBeside = (offer: BetOffer, matches: DudBuilderMatches): BetOffer =>
  matches.size > 0 && offer.selections.some(({ gameId }) => matches.has(gameId))
    ? { ...offer, selections: offer.selections.map(withConflict) }
    : offer;
