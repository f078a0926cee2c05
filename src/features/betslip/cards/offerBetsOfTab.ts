import type { CouponTabItem } from "@/core/config/couponTabs";
import type { BetslipSelection } from "../BetslipSelection";
import { type DudBuilderMatches, dudBuilderGroups, ordinarySelections } from "./dudBuilderGroups";
import { markConflicts, withConflict } from "./markConflicts";
import { type BetOffer, offerBets } from "./offerBets";

type Selections = readonly BetslipSelection[];

/**
 * The bets that a tab offers for what is picked. Outcomes that the bet builder combines are one of a
 * multiple's, at their common price; beside all other kinds they are a bet of their own.
 */
export function offerBetsOfTab(
  { tab, dudTypes }: CouponTabItem,
  selections: Selections,
  matches: DudBuilderMatches,
  systemSize: number,
  /** They are one bet, in the place of another, or none. */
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

/** A further outcome of a game isn't part of what the bet builder combines there. */
const markBeside = (offer: BetOffer, matches: DudBuilderMatches): BetOffer =>
  matches.size > 0 && offer.selections.some(({ gameId }) => matches.has(gameId))
    ? { ...offer, selections: offer.selections.map(withConflict) }
    : offer;
