/*
 * Draws the runners of one market as a list of bare ids and leaves it to the rows to look up their
 * own data. `orderRunners` proposes an order, `useStableOrder` pins it, and the resulting ids go
 * to `StickyBarList`. With `mayHaveSp`, the reserved id 0 goes in front and stands for the
 * starting price line, so the rendering, the item type and the place calculation all have to allow
 * for it.
 */
import { type ReactNode, useCallback } from "react";
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import type { MarketModel } from "@/core/sport/MarketModel";
import { findWinnerMarket, isHorseRacingSport } from "@/core/sport/marketHelpers";
import { useNotifier } from "@/core/state/useNotifier";
import type { GameSubscriptionController } from "@/features/sport/event/GameSubscriptionController";
import { StickyBarList } from "@/ui_kit/lists/StickyBarList";
import { AppText } from "@/ui_kit/text/AppText";
import { orderRunners } from "../orderRunners";
import { EachWayLine } from "./EachWayLine";
import { RunnerRow } from "./RunnerRow";
import { useStableOrder } from "./useStableOrder";

interface Props {
  readonly page: GameSubscriptionController;
  readonly market: MarketModel;
  /** Scrolls away with the runners. */
  readonly top: ReactNode;
  /** Stays at the top when the runners scroll under it. */
  readonly bar: ReactNode;
  /** Whether runners can have a starting price, now or later. */
  readonly mayHaveSp: boolean;
}

export function RunnerList({ page, market, top, bar, mayHaveSp }: Props) {
  const keepOrder = useStableOrder();
  const isHorseRacing = useNotifier(page, ({ game }) => !!game && isHorseRacingSport(game.fields));
  // An id takes its place from `orderRunners` when it is first seen. After that `keepOrder`
  // overrides the sorting, so updated events can't shuffle the rows.
  const runners = keepOrder(orderRunners(market.events, isHorseRacing)).map(({ id }) => id);
  // The explanation row shifts the runners by one index. With it, the first runner has index 1 and
  // gets place 1 + 1 - 1 = 1; without it, index 0 gives 0 + 1 - 0 = 1.
  const before = mayHaveSp ? 1 : 0;
  const renderItem = useCallback(
    ({ item: runnerId, index }: { readonly item: number; readonly index: number }) =>
      runnerId === explanation ? (
        <StartingPriceLine page={page} />
      ) : (
        <RunnerRow page={page} runnerId={runnerId} place={index + 1 - before} />
      ),
    [page, before],
  );
  return (
    <StickyBarList
      top={top}
      bar={
        <>
          {bar}
          <EachWayLine market={market} />
        </>
      }
      data={mayHaveSp ? [explanation, ...runners] : runners}
      keyExtractor={String}
      getItemType={typeOf}
      renderItem={renderItem}
    />
  );
}

/** Stands for the row that explains "SP", among the ids of runners. */
const explanation = 0;
/**
 * This relies on no runner having the id 0.
 */
const typeOf = (runnerId: number) => (runnerId === explanation ? "explanation" : "runner");

/** Always takes its space, since starting prices may be offered later. */
function StartingPriceLine({ page }: Pick<Props, "page">) {
  // Without a game or a winner market this is `undefined`, which hides the line just as `false`
  // does.
  const isOffered = useNotifier(page, ({ game }) =>
    findWinnerMarket(game?.markets ?? [])?.events.some((one) => one.isStartingPriceEnabled),
  );
  return (
    <View aria-hidden={!isOffered} style={[styles.line, !isOffered && styles.hidden]}>
      <AppText size="small" color="textSecondary">
        {translate("RACING.STARTING_PRICE")}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { paddingHorizontal: 16, paddingTop: 8 },
  hidden: { opacity: 0 },
});
