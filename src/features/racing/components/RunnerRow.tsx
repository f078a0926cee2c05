/*
 * Renders one row of the runner list from an id, combining the outcome, the race card entry and
 * the lock state. Prices come through `page.markets`, the other data through `page`, each with a
 * selector of its own. As `memo` compares a page, an id and a place, a render of the parent list
 * with the same values stops here. The name part depends on the kind of outcome and sport, the
 * price part on whether the runner is withdrawn.
 */
import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { isFavouriteOutcome, isHorseRacingSport } from "@/core/sport/marketHelpers";
import { useNotifier } from "@/core/state/useNotifier";
import type { GameSubscriptionController } from "@/features/sport/event/GameSubscriptionController";
import { runnerForOutcome } from "@/features/sport/event/RaceInfoModel";
import { HairlineDivider } from "@/ui_kit/rows/HairlineDivider";
import { AppText } from "@/ui_kit/text/AppText";
import { racingTypes } from "../racingTypes";
import { GreyhoundRow } from "./GreyhoundRow";
import { NonRunner } from "./NonRunner";
import { RaceRunnerRow } from "./RaceRunnerRow";
import { RunnerPrices } from "./RunnerPrices";

interface Props {
  readonly page: GameSubscriptionController;
  /**
   * An id instead of the outcome itself, so that the props stay equal when a price changes.
   */
  readonly runnerId: number;
  /** The runner's position in the market's list. */
  readonly place: number;
}

/**
 * A runner with its prices. It subscribes to its own outcome, so that a price change re-renders no other
 * row.
 */
export const RunnerRow = memo(function RunnerRow({ page, runnerId, place }: Props) {
  const runner = useNotifier(page.markets, (markets) => markets.findEvent(runnerId));
  // Uses the runner found just above, so without an outcome there is no race card entry either.
  const info = useNotifier(page, ({ raceInfo }) => runner && runnerForOutcome(raceInfo, runner));
  const fields = useNotifier(page, ({ game }) => game?.fields);
  const isLocked = useNotifier(page, ({ isLocked }) => isLocked);
  // Comes after all hooks, whose number and order must be the same in every render. An outcome
  // that has left the market leaves an empty row.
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
                hasCard={fields.sport.id === racingTypes.horseRacing}
              />
            ) : (
              <GreyhoundRow runner={runner} info={info} place={place} regionId={fields.region.id} />
            ))}
        </View>
        {runner.isNonRunner ? (
          <NonRunner />
        ) : (
          // The `key` resets the state when the list recycles the row for another runner.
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
