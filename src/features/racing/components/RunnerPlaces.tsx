/*
 * Shows one runner of a race with a row of buttons, one for each place in `picks`, and reports the
 * tapped place to the parent. It holds no state: the parent passes the picks in, `hasRunner` tells
 * whether this runner is among them, and a tap goes out through `onTap`. A region id switches the
 * upper row from number, silk and name to `GreyhoundRow`. A withdrawn runner loses its buttons and
 * gets a label instead.
 */
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { pickedState } from "@/core/platform/pickedState";
import type { EventModel } from "@/core/sport/EventModel";
import { useAppTheme } from "@/core/theme/useAppTheme";
import {
  hasRunner,
  type PlaceSelections,
  type RacingPlace,
  racingPlaceTitles,
} from "@/features/betslip/builder/forecast/racingForecast";
import type { RaceRunnerModel } from "@/features/sport/event/RaceInfoModel";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { SelectionOutline } from "@/ui_kit/odds/SelectionOutline";
import { HairlineDivider } from "@/ui_kit/rows/HairlineDivider";
import { AppText } from "@/ui_kit/text/AppText";
import { runnerNumber } from "../runnerNumber";
import { GreyhoundRow } from "./GreyhoundRow";
import { RunnerSilk } from "./RunnerSilk";

interface Props {
  readonly runner: EventModel;
  /** The runner's entry on the race card; `undefined` until loaded. */
  readonly info: RaceRunnerModel | undefined;
  /** The position in the list, for runners without a number. */
  readonly number: number;
  /** Only for greyhounds: the region, whose trap colours identify them. */
  readonly greyhoundRegionId: number | undefined;
  /**
   * The keys decide which buttons appear and in which order. A place without any picked runner
   * still needs a key here, or it gets no button.
   */
  readonly picks: PlaceSelections;
  /**
   * Keeps the height of the buttons if the runner is withdrawn, so that nothing moves under the finger.
   */
  readonly keepsRoom?: boolean;
  /**
   * Receives the place alone, so the parent has to know which runner this callback belongs to.
   */
  readonly onTap: (place: RacingPlace) => void;
}

/** A runner with buttons for the places that it can be picked for. */
export function RunnerPlaces(props: Props) {
  // With `keepsRoom` left at `true`, a withdrawn runner still renders the row for the buttons, but
  // empty. With `false`, the row goes away and the runners below move up.
  const { runner, info, number, greyhoundRegionId, picks, keepsRoom = true, onTap } = props;
  const { name, isNonRunner } = runner;
  const color = isNonRunner ? "textSecondary" : "textPrimary";
  return (
    <View>
      <View style={styles.runner}>
        {greyhoundRegionId === undefined ? (
          <>
            <AppText size="small" weight={600} color={color} style={styles.number}>
              {runnerNumber(info, runner, number)}
            </AppText>
            <View style={isNonRunner && styles.faded}>
              <RunnerSilk source={info?.jockeyInfo?.coloursFilename} />
            </View>
            <AppText weight={500} color={color} numberOfLines={1} style={styles.name}>
              {name}
            </AppText>
          </>
        ) : (
          <GreyhoundRow runner={runner} info={info} place={number} regionId={greyhoundRegionId} />
        )}
        {!isNonRunner && Boolean(info?.lastRunDays) && (
          <AppText size="caption" color="textSecondary">
            {info?.lastRunDays}
          </AppText>
        )}
        {isNonRunner && (
          <AppText size="small" weight={600} color="textSecondary">
            {translate("SPORT.GAME.MARKETS.NON_RUNNER.TITLE")}
          </AppText>
        )}
      </View>
      {(keepsRoom || !isNonRunner) && (
        <View style={styles.places}>
          {!isNonRunner &&
            [...picks.keys()].map((place) => (
              <PlaceTile
                key={place}
                title={translate(racingPlaceTitles[place])}
                name={name}
                isPicked={hasRunner(picks, place, runner)}
                onTap={() => onTap(place)}
              />
            ))}
        </View>
      )}
      <HairlineDivider />
    </View>
  );
}

interface TileProps {
  readonly title: string;
  /** The runner's name. */
  readonly name: string;
  /**
   * Drives the outline and the text colour as well as the state from `pickedState`, so what is
   * seen and what is announced stay in step.
   */
  readonly isPicked: boolean;
  readonly onTap: () => void;
}

/** Looks like the button of a price. */
function PlaceTile({ title, name, isPicked, onTap }: TileProps) {
  const { gameCardOddsFill: backgroundColor } = useAppTheme();
  // The visible text is just the place, which repeats for every runner, so the label puts the
  // runner's name before it. The tiles are 4 apart, and a `hitSlop` of 2 on both sides lets
  // neighbouring touch areas meet without overlapping.
  return (
    <CustomTapArea
      {...pickedState(isPicked)}
      label={`${name}, ${title}`}
      hitSlop={2}
      onTap={onTap}
      style={[styles.place, { backgroundColor }]}
    >
      {isPicked && <SelectionOutline isLoading={false} radius={4} />}
      <AppText
        weight={600}
        color={isPicked ? "gameCardText" : "gameCardSecondaryText"}
        numberOfLines={1}
        maxFontSizeMultiplier={1.2}
      >
        {title}
      </AppText>
    </CustomTapArea>
  );
}

/**
 * The height of `places` includes its padding: 48 less 8 at the bottom leaves 40, the height of a
 * tile. Change these together.
 */
const styles = StyleSheet.create({
  runner: {
    minHeight: 40,
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    paddingHorizontal: 16,
  },
  number: { width: 20, textAlign: "center" },
  faded: { opacity: 0.5 },
  name: { flex: 1 },
  places: { height: 48, flexDirection: "row", gap: 4, paddingHorizontal: 8, paddingBottom: 8 },
  place: { flex: 1, height: 40, alignItems: "center", justifyContent: "center", borderRadius: 4 },
});
