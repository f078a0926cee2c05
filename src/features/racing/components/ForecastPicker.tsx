/*
 * Shows the runners of a race with a choice of places for each, and a footer that sums up the
 * picks and leads on to the stake. The picks aren't kept here but in a `RacingForecastController`,
 * by game id. A tap on a place goes to its `toggle`, and the new picks come back through
 * `useController` to the rows and the footer. The stake sheet is given the game id and the kind,
 * not the picks.
 */
import { type ReactNode, useCallback, useState } from "react";
import { StyleSheet, View } from "react-native";
import { formatEpochSeconds } from "@/core/formats/dateFormatPattern";
import { translate } from "@/core/localization/translate";
import { openSheet } from "@/core/navigation/openPage";
import { compareByOrder } from "@/core/sport/compareByOrder";
import type { EventModel } from "@/core/sport/EventModel";
import type { GameModel } from "@/core/sport/GameModel";
import type { MarketModel } from "@/core/sport/MarketModel";
import { isFavouriteOutcome, isHorseRacingSport } from "@/core/sport/marketHelpers";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { BetslipController } from "@/features/betslip/BetslipController";
import { RacingForecastController } from "@/features/betslip/builder/forecast/RacingForecastController";
import {
  forecastProviders,
  isForecastReady,
  listRunners,
  type RacingForecastKind,
} from "@/features/betslip/builder/forecast/racingForecast";
import { describeForecast } from "@/features/betslip/components/builder/describeForecast";
import type { GameSubscriptionController } from "@/features/sport/event/GameSubscriptionController";
import { runnerForOutcome } from "@/features/sport/event/RaceInfoModel";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { FabAwareFooter } from "@/ui_kit/frames/FabFrame";
import { PageFooter } from "@/ui_kit/frames/PageFooter";
import { StickyBarList } from "@/ui_kit/lists/StickyBarList";
import { AppText } from "@/ui_kit/text/AppText";
import { RunnerPlaces } from "./RunnerPlaces";

interface Props {
  readonly page: GameSubscriptionController;
  readonly kind: RacingForecastKind;
  /**
   * Only the first market is used, as its outcomes are the runners. Without one the list is empty.
   */
  readonly markets: readonly MarketModel[];
  /** Scrolls away with the runners. */
  readonly top: ReactNode;
  /** Stays at the top when the runners scroll under it. */
  readonly bar: ReactNode;
}

/** Lets the player pick the runners that finish first, second and third. */
export function ForecastPicker({ page, kind, markets: [winner], top, bar }: Props) {
  const { gameId } = page;
  // Each kind of forecast has its own provider name. The three calls below must use the same one,
  // or taps would change other picks than those shown.
  const name = forecastProviders[kind];
  const betslip = useController(BetslipController);
  const forecast = useController(RacingForecastController, name);
  // `picks` are those of this race alone, since the controller looks them up by game id.
  const picks = useController(RacingForecastController, (one) => one.find(gameId), name);
  const isPlacing = useController(RacingForecastController, ({ isPlacing }) => isPlacing, name);
  const raceInfo = useNotifier(page, ({ raceInfo }) => raceInfo);
  const fields = useNotifier(page, ({ game }) => game?.fields);
  const isLocked = useNotifier(page, ({ isLocked }) => isLocked);
  const outcomes = winner?.events ?? [];
  // The function given to `useState` runs on the first render only, so the set stays as it was
  // then, whatever the market says later. Both the order of the rows and `keepsRoom` rest on that.
  const [withdrawn] = useState(
    () => new Set(outcomes.filter(({ isNonRunner }) => isNonRunner).map(({ id }) => id)),
  );
  const { title, count } = describeForecast(picks, kind);
  const chosen = listRunners(picks);
  // Reads the game at the time of the tap, not of the render. Without a game there is nothing to
  // describe, and the sheet stays closed.
  const openStake = () => {
    const race = page.game && describeRace(page.game);
    if (race) openSheet("ForecastStakePage", { gameId, kind, race });
  };
  // `picks` must be among the dependencies, or rows would go on showing the old choice after a
  // tap. `number` is the position in the sorted list, from 1. The region is only passed for
  // greyhounds, and not before the game is known. If `mayBet` returns false, `toggle` isn't called
  // and the picks stay as they are.
  const renderItem = useCallback(
    ({ item: runner, index }: { readonly item: EventModel; readonly index: number }) => (
      <RunnerPlaces
        runner={runner}
        info={runnerForOutcome(raceInfo, runner)}
        number={index + 1}
        greyhoundRegionId={fields && !isHorseRacingSport(fields) ? fields.region.id : undefined}
        picks={picks}
        keepsRoom={!withdrawn.has(runner.id)}
        onTap={(place) => betslip.mayBet() && forecast.toggle(gameId, runner, place)}
      />
    ),
    [raceInfo, fields, picks, withdrawn, betslip, forecast, gameId],
  );
  // The button needs an unlocked page and a complete forecast, so picks can still be made while
  // the page is locked, but not taken to the stake. The caption names the chosen runners and is
  // left out when there are none.
  return (
    <>
      <StickyBarList
        top={top}
        bar={bar}
        data={orderForecast(outcomes, withdrawn)}
        keyExtractor={keyOf}
        renderItem={renderItem}
      />
      <FabAwareFooter>
        <PageFooter
          sum={
            <View style={styles.bet}>
              <AppText weight={600} numberOfLines={1} style={styles.title}>
                {title}
              </AppText>
              <AppText weight={600}>{count}</AppText>
            </View>
          }
          caption={chosen.length > 0 ? chosen.map(({ name }) => name).join(", ") : undefined}
        >
          <CustomButton
            style="primary"
            text={translate("SPORT.GAME.RACING.FORECAST.BETSLIP.BOTTOM_BAR.TITLE")}
            isEnabled={!isLocked && isForecastReady(picks, kind)}
            isLoading={isPlacing}
            onTap={openStake}
          />
        </PageFooter>
      </FabAwareFooter>
    </>
  );
}

/**
 * Runners in `withdrawn` come last. Those withdrawn while the page is open aren't in it and keep their
 * position, so that nothing moves under the finger.
 */
function orderForecast(
  outcomes: readonly EventModel[],
  withdrawn: ReadonlySet<number>,
): readonly EventModel[] {
  // 1 for a withdrawn runner and 0 for the others. Comparing a withdrawn one with another gives 1
  // - 0 = 1, which puts it behind. Two of the same sort give 0, and `compareByOrder` decides.
  const isLast = ({ id }: EventModel) => Number(withdrawn.has(id));
  // `filter` also makes a copy, which matters because `sort` works in place and would otherwise
  // reorder the market's own outcomes. Outcomes for the favourite name no particular runner, so
  // they can't be given a place.
  return outcomes
    .filter((outcome) => !isFavouriteOutcome(outcome))
    .sort((one, other) => isLast(one) - isLast(other) || compareByOrder(one, other));
}

/**
 * Outside the component, so that the list gets the same function on every render.
 */
const keyOf = ({ id }: EventModel) => `${id}`;

/**
 * `team1Name` holds the name of the race, as it does in `FarRaces`.
 */
const describeRace = ({ fields: { team1Name, startTs } }: GameModel) =>
  `${team1Name} - ${formatEpochSeconds(startTs, "time")}`;

const styles = StyleSheet.create({
  bet: { flexDirection: "row", gap: 8 },
  title: { flex: 1 },
});
