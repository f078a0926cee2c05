/*
 * Lists the markets that pit runners against each other, each as a folding row with its runners
 * inside. Which of them are open is up to the parent: a tap reports the market's id through
 * `onToggled`, and the change comes back as a new `folding`. Runners are passed down by id,
 * together with `page`, so that each `RunnerRow` can look up its own.
 */
import type { FlashListRef } from "@shopify/flash-list";
import { memo, type ReactNode, useCallback, useRef } from "react";
import { View } from "react-native";
import type { MarketModel } from "@/core/sport/MarketModel";
import { isHorseRacingSport } from "@/core/sport/marketHelpers";
import { useNotifier } from "@/core/state/useNotifier";
import type { GameSubscriptionController } from "@/features/sport/event/GameSubscriptionController";
import { type Folding, isOpen } from "@/features/sport/lists/Folding";
import { StickyBarList } from "@/ui_kit/lists/StickyBarList";
import { useNotedMoves } from "@/ui_kit/lists/useNotedMoves";
import { FoldingRow } from "@/ui_kit/rows/FoldingRow";
import { HairlineDivider } from "@/ui_kit/rows/HairlineDivider";
import { orderRunners } from "../orderRunners";
import { RunnerRow } from "./RunnerRow";
import { useStableOrder } from "./useStableOrder";

interface Props {
  readonly page: GameSubscriptionController;
  readonly markets: readonly MarketModel[];
  /** Scrolls away with the bets. */
  readonly top: ReactNode;
  /** Stays at the top when the bets scroll under it. */
  readonly bar: ReactNode;
  readonly folding: Folding;
  readonly onToggled: (marketId: number) => void;
}

/** Bets on which of two runners finishes first. Each can be collapsed. */
export function MatchBetList({ page, markets, top, bar, folding, onToggled }: Props) {
  // Also false until the game has arrived.
  const isHorseRacing = useNotifier(page, ({ game }) => !!game && isHorseRacingSport(game.fields));
  const list = useRef<FlashListRef<MarketModel>>(null);
  // Must get the same ref and keys as the list below, to match markets with their rows.
  useNotedMoves(list, markets, keyOf);
  // A new `folding` makes a new function, which lets the list draw its rows again. `MatchBet` gets
  // a plain `isOpen` instead of `folding`, so `memo` can skip the bets that haven't changed. That
  // only works if the parent keeps `onToggled` the same between renders.
  const renderItem = useCallback(
    ({ item: market }: { readonly item: MarketModel }) => (
      <MatchBet
        {...{ page, market, isHorseRacing, onToggled }}
        isOpen={isOpen(folding, market.id)}
      />
    ),
    [page, isHorseRacing, folding, onToggled],
  );
  return (
    <StickyBarList
      ref={list}
      top={top}
      bar={bar}
      data={markets}
      keyExtractor={keyOf}
      renderItem={renderItem}
    />
  );
}

const keyOf = ({ id }: MarketModel) => `${id}`;

interface MatchBetProps extends Pick<Props, "page" | "onToggled"> {
  readonly market: MarketModel;
  readonly isHorseRacing: boolean;
  readonly isOpen: boolean;
}

const MatchBet = memo(function MatchBet(props: MatchBetProps) {
  const { page, market, isHorseRacing, isOpen, onToggled } = props;
  const { id, name, events } = market;
  // Called in each bet, not once for the list, so that every bet keeps an order of its own.
  const keepOrder = useStableOrder();
  // Only a closed bet draws the divider here. `place` counts from 1 in the order shown, after
  // `keepOrder`.
  return (
    <View>
      <FoldingRow title={name} isOpen={isOpen} onToggled={() => onToggled(id)}>
        {keepOrder(orderRunners(events, isHorseRacing)).map((runner, index) => (
          <RunnerRow key={runner.id} page={page} runnerId={runner.id} place={index + 1} />
        ))}
      </FoldingRow>
      {!isOpen && <HairlineDivider />}
    </View>
  );
});
