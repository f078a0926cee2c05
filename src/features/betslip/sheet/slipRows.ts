import type { BetslipSelection } from "../BetslipSelection";
import type { DudCard } from "../cards/DudCard";
import { type DudBuilderMatches, dudBuilderGroups } from "../cards/dudBuilderGroups";

/** A row of the open slip. It holds only ids: the component reads the data itself. */
export type SlipRow = { readonly key: string } & (
  | { readonly type: "single" | "bet"; readonly cardId: string }
  | { readonly type: "selection"; readonly cardId: string; readonly eventId: number }
  /** Outcomes of one game with a combined price. */
  | { readonly type: "match"; readonly cardId: string; readonly gameId: number }
  | { readonly type: "newEvents" | "foot" }
);

interface Slip {
  readonly cards: readonly DudCard[];
  readonly matches: DudBuilderMatches;
  /** Outcomes of the placed bet that is being changed. */
  readonly editedIds: readonly number[];
}

/** The rows of the slip: the outcomes of each bet, then the bet itself. */
export const listSlipRows = ({ cards, matches, editedIds }: Slip): readonly SlipRow[] => [
  ...cards.flatMap((card, index): readonly SlipRow[] => {
    const { id: cardId, type, selections } = card;
    const bet = { type: "bet", key: `bet ${cardId}`, cardId } as const;
    switch (type) {
      case "single":
        return [{ type, key: `single ${cardId}`, cardId }];
      case "multiple":
      case "system":
      case "chain":
        return [...listOutcomes(card, matches, editedIds), bet];
      case "dudBuilder":
        return [...selections.slice(0, 1).map(({ gameId }) => matchRow(cardId, gameId)), bet];
      // Further bets combine the same outcomes, which are already shown above.
      default:
        return index > 0 ? [bet] : [...listOutcomes(card, matches, editedIds), bet];
    }
  }),
  { type: "foot", key: "foot" },
];

function listOutcomes(
  { id: cardId, selections }: DudCard,
  matches: DudBuilderMatches,
  editedIds: readonly number[],
): readonly SlipRow[] {
  const toRow = ({ eventId }: BetslipSelection): SlipRow => ({
    type: "selection",
    key: `selection ${cardId} ${eventId}`,
    cardId,
    eventId,
  });
  const groups = dudBuilderGroups(selections, matches);
  if (groups.size > 0) {
    // Games with a combined price come last.
    return [
      ...selections.filter(({ gameId }) => !groups.has(gameId)).map(toRow),
      ...[...groups].flatMap(([gameId, { legs }]) => [
        matchRow(cardId, gameId),
        ...selections.filter((one) => one.gameId === gameId && !legs.includes(one)).map(toRow),
      ]),
    ];
  }
  const old = selections.filter(({ eventId }) => editedIds.includes(eventId));
  const added = selections.filter((selection) => !old.includes(selection));
  const divider = { type: "newEvents", key: "newEvents" } as const;
  return [
    ...old.map(toRow),
    ...(old.length > 0 && added.length > 0 ? [divider] : []),
    ...added.map(toRow),
  ];
}

const matchRow = (cardId: string, gameId: number): SlipRow => ({
  type: "match",
  key: `match ${cardId} ${gameId}`,
  cardId,
  gameId,
});
