import { memo, type ReactNode, useCallback } from "react";
import { StyleSheet, View } from "react-native";
import type { MarketModel } from "@/core/sport/MarketModel";
import { isFavouriteOutcome, isHorseRacingSport } from "@/core/sport/marketHelpers";
import { useNotifier } from "@/core/state/useNotifier";
import type { GameSubscriptionController } from "@/features/sport/event/GameSubscriptionController";
import { runnerForOutcome } from "@/features/sport/event/RaceInfoModel";
import { StickyBarList } from "@/ui_kit/lists/StickyBarList";
import { HairlineDivider } from "@/ui_kit/rows/HairlineDivider";
import { SectionHeader } from "@/ui_kit/rows/SectionHeader";
import { AppText } from "@/ui_kit/text/AppText";
import { orderRunners } from "../orderRunners";
import { racingTypes } from "../racingTypes";
import { EachWayLine } from "./EachWayLine";
import { GreyhoundRow } from "./GreyhoundRow";
import { NonRunner } from "./NonRunner";
import { RaceRunnerRow } from "./RaceRunnerRow";
import { RacesSkeleton } from "./RacesSkeleton";
import { RunnerPrices } from "./RunnerPrices";
import { useSteadyOrder } from "./useSteadyOrder";

interface Props {
  readonly page: GameSubscriptionController;
  readonly markets: readonly MarketModel[];
  /** Scrolls away with the runners. */
  readonly top: ReactNode;
  /** Stays in sight. */
  readonly bar: ReactNode;
  /** See `useAwaitedRaceInfo`. */
  readonly awaitsInfo: boolean;
}

/** A market's name, or one of its runners by the place in the list. */
interface Row {
  readonly key: string;
  readonly title?: string;
  readonly runnerId: number;
  readonly place: number;
}

/** The runners of a market, or of several under their names, with their prices. */
export function RunnerList({ page, markets, top, bar, awaitsInfo }: Props) {
  const keepOrder = useSteadyOrder();
  const isHorseRacing = useNotifier(page, ({ game }) => !!game && isHorseRacingSport(game.fields));
  const rows = markets.flatMap((market): readonly Row[] => [
    ...(markets.length > 1
      ? [{ key: `${market.id}`, title: market.name, runnerId: 0, place: 0 }]
      : []),
    ...keepOrder(orderRunners(market.events, isHorseRacing)).map(({ id }, index) => ({
      key: `${market.id} ${id}`,
      runnerId: id,
      place: index + 1,
    })),
  ]);
  const renderItem = useCallback(
    ({ item: { title, runnerId, place } }: { readonly item: Row }) =>
      title === undefined ? (
        <RunnerRow page={page} runnerId={runnerId} place={place} />
      ) : (
        <SectionHeader title={title} />
      ),
    [page],
  );
  const [market] = markets;
  return (
    <StickyBarList
      top={top}
      bar={
        <>
          {bar}
          {market && markets.length === 1 && <EachWayLine market={market} />}
        </>
      }
      data={awaitsInfo ? none : rows}
      ListEmptyComponent={awaitsInfo ? RacesSkeleton : undefined}
      keyExtractor={keyOf}
      getItemType={typeOf}
      renderItem={renderItem}
    />
  );
}

const none: readonly Row[] = [];
const keyOf = ({ key }: Row) => key;
const typeOf = ({ title }: Row) => (title === undefined ? "runner" : "title");

interface RunnerProps {
  readonly page: GameSubscriptionController;
  readonly runnerId: number;
  readonly place: number;
}

/** Watches its own runner: when a price moves, no other row is drawn. */
const RunnerRow = memo(function RunnerRow({ page, runnerId, place }: RunnerProps) {
  const runner = useNotifier(page.markets, (markets) => markets.findEvent(runnerId));
  const info = useNotifier(page, ({ raceInfo }) => runner && runnerForOutcome(raceInfo, runner));
  const fields = useNotifier(page, ({ game }) => game?.fields);
  const isLocked = useNotifier(page, ({ isLocked }) => isLocked);
  if (!runner || !fields) return null;
  const isHorse = isHorseRacingSport(fields);
  return (
    <View>
      <View style={styles.runner}>
        <View style={styles.words}>
          {isFavouriteOutcome(runner) && <AppText weight={500}>{runner.name}</AppText>}
          {!isFavouriteOutcome(runner) &&
            (isHorse ? (
              <RaceRunnerRow
                runner={runner}
                info={info}
                hasDetails
                hasSilk={fields.sport.id === racingTypes.horseRacing}
              />
            ) : (
              <GreyhoundRow runner={runner} info={info} place={place} regionId={fields.region.id} />
            ))}
        </View>
        {runner.isNonRunner ? (
          <NonRunner />
        ) : (
          // A row that is used again shows the prices of another runner.
          <RunnerPrices key={runnerId} runner={runner} isLocked={isLocked} />
        )}
      </View>
      <HairlineDivider />
    </View>
  );
});

const styles = StyleSheet.create({
  runner: { gap: 8, padding: 8 },
  words: { paddingHorizontal: 8 },
});
