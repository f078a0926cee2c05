/*
 * Lays out one row of a market's outcome buttons, with a subscription for each cell. The row reads
 * what its cells share, the lock and whether the game is live, from the page. Each cell then looks
 * up its current event in `page.markets` by id, so prices don't pass through the row's props.
 */
import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { useNotifier } from "@/core/state/useNotifier";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { OutcomeButton } from "@/features/sport/components/OutcomeButton";
import type { GameSubscriptionController } from "@/features/sport/event/GameSubscriptionController";
import type { OutcomeCell } from "@/features/sport/event/toMarketRows";

interface Props {
  readonly page: GameSubscriptionController;
  /**
   * An `undefined` cell is a gap that keeps the columns aligned.
   */
  readonly cells: readonly (OutcomeCell | undefined)[];
  /** Whether it's the last row of its market. */
  readonly isLast: boolean;
}

/** A row of a market's outcomes. */
export const MarketOutcomes = memo(function MarketOutcomes({ page, cells, isLast }: Props) {
  const { divider: borderColor } = useAppTheme();
  const isLocked = useNotifier(page, ({ isLocked }) => isLocked);
  // Comparing with `true` makes a game that isn't there count as not live.
  const isLive = useNotifier(page, ({ game }) => game?.fields.isLive === true);
  return (
    <View style={[styles.row, !isLast && styles.divided, { borderColor }]}>
      {cells.map((cell, column) => (
        <Outcome
          // biome-ignore lint/suspicious/noArrayIndexKey: a row is used again for other outcomes.
          key={column}
          page={page}
          cell={cell}
          isLocked={isLocked}
          isLive={isLive}
          isLast={column === cells.length - 1}
        />
      ))}
    </View>
  );
});

interface OutcomeProps {
  readonly page: GameSubscriptionController;
  readonly cell: OutcomeCell | undefined;
  readonly isLocked: boolean;
  readonly isLive: boolean;
  readonly isLast: boolean;
}

/** Subscribes to its own outcome, so that a price change re-renders nothing else. */
const Outcome = memo(function Outcome({ page, cell, isLocked, ...look }: OutcomeProps) {
  // Gives `undefined` both for a gap and for an outcome that isn't found. Either way the cell
  // becomes a hole.
  const event = useNotifier(page.markets, (markets) => cell && markets.findEvent(cell.eventId));
  // Without an event this answers `true` and never asks the rules. The value isn't used then, but
  // the hook must still run before the return below.
  const isOpen = useNotifier(page.markets, ({ rules }) => !event || rules.isOpen(event));
  if (!cell || !event) return <View style={styles.hole} />;
  return (
    <OutcomeButton
      {...look}
      event={event}
      name={cell.name}
      line={cell.line}
      isLocked={isLocked || !isOpen}
      place="market"
      source="gameView"
    />
  );
});

/**
 * A `hole` takes an equal share of the width through `flex: 1`, so the buttons beside it don't
 * spread into its place.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", marginHorizontal: 8 },
  divided: { borderBottomWidth: 1 },
  hole: { flex: 1, height: 56 },
});
