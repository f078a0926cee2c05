/*
 * Shows one upcoming race as a card of fixed part heights, built from the race and its details in
 * `UpcomingRacesController`. The winner market's outcomes pass through a fixed chain: favourites
 * are dropped, the rest is sorted, pinned by `useStableOrder` and cut to three. A tap area fills
 * the card behind the content, and the header and names let touches through to it, while the price
 * buttons take their own. `RaceCardHeader` is a component of its own, so its clock doesn't
 * re-render the runners.
 */
import { StyleSheet, View } from "react-native";
import { formatEpochSeconds } from "@/core/formats/dateFormatPattern";
import { openPage } from "@/core/navigation/openPage";
import type { EventModel } from "@/core/sport/EventModel";
import type { GameModel } from "@/core/sport/GameModel";
import { findWinnerMarket, isFavouriteOutcome } from "@/core/sport/marketHelpers";
import { useController } from "@/core/state/useController";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { OutcomeButton } from "@/features/sport/components/OutcomeButton";
import { RegionMark } from "@/features/sport/components/RegionMark";
import { type RaceInfoModel, runnerForUpcomingOutcome } from "@/features/sport/event/RaceInfoModel";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { HairlineDivider } from "@/ui_kit/rows/HairlineDivider";
import { AppText } from "@/ui_kit/text/AppText";
import { usePageDirection } from "@/ui_kit/text/usePageDirection";
import { hasExtraPlaces, placesText } from "../eachWayTerms";
import { orderRunners } from "../orderRunners";
import type { RacingTypeEnum } from "../racingTypes";
import { UpcomingRacesController } from "../UpcomingRacesController";
import { ExtraPlacesBadge } from "./ExtraPlacesBadge";
import { GreyhoundRow } from "./GreyhoundRow";
import { NonRunner } from "./NonRunner";
import { RaceRunnerRow } from "./RaceRunnerRow";
import { useStableOrder } from "./useStableOrder";
import { useTimeToStart } from "./useTimeToStart";
import { useUpcomingCardHeights } from "./useUpcomingCardHeights";

interface Props {
  readonly type: RacingTypeEnum;
  /**
   * The card looks the race up by this id, so it follows updates of the race without new props.
   */
  readonly raceId: number;
}

/**
 * A card for an upcoming race: time, course, and the first runners with their prices. A tap opens the
 * race.
 */
export function UpcomingRaceCard({ type, raceId }: Props) {
  const { surface: backgroundColor } = useAppTheme();
  const race = useController(UpcomingRacesController, (races) => races.find(raceId), type);
  const info = useController(UpcomingRacesController, (races) => races.raceInfoOf(raceId), type);
  // Stale data lock the prices below but leave the card visible and its link to the race usable.
  const isStale = useController(UpcomingRacesController, ({ isStale }) => isStale, type);
  const keepOrder = useStableOrder();
  const heights = useUpcomingCardHeights(type);
  // Has to follow the hooks above, since a race can disappear from the controller between two
  // renders.
  if (!race) return null;
  const { id, competition, isBlocked, region } = race.fields;
  // Without a winner market the card shows its header alone.
  const outcomes = findWinnerMarket(race.markets)?.events ?? [];
  // An outcome for the favourite names no runner of its own, so it must not use up one of the
  // three rows.
  const named = outcomes.filter((outcome) => !isFavouriteOutcome(outcome));
  // Pinning has to come before the cut. If 1, 2, 3, 4 is later sorted as 4, 1, 2, 3, the card
  // still shows 1, 2, 3; cutting first would leave 4, 1, 2 and replace runner 3. The limit of 3
  // must match `shownRunners` in `useUpcomingCardHeights`, which computes the height of the whole
  // card.
  const runners = keepOrder(orderRunners(named, type === "horseRacing")).slice(0, 3);
  // The tap area comes first, so the later siblings lie above it. It is a sibling of the price
  // buttons, not their parent, so a tap on a price doesn't open the race as well.
  return (
    <View style={[styles.card, { backgroundColor }]}>
      <CustomTapArea
        label={`${competition.name} ${formatEpochSeconds(race.fields.startTs, "time")}`}
        onTap={() => openPage("GamePage", { gameId: id })}
        style={StyleSheet.absoluteFill}
      />
      <View style={[styles.header, { height: heights.header }]}>
        <RaceCardHeader race={race} info={info} isHorseRacing={type === "horseRacing"} />
      </View>
      {runners.map((runner, index) => (
        <View key={runner.id} style={[styles.runner, { height: heights.runner }]}>
          <View style={styles.line}>
            <HairlineDivider />
          </View>
          <View style={styles.names}>
            {type === "horseRacing" ? (
              <RaceRunnerRow
                runner={runner}
                info={runnerForUpcomingOutcome(info, runner)}
                hasDetails={false}
              />
            ) : (
              <GreyhoundRow
                runner={runner}
                info={runnerForUpcomingOutcome(info, runner)}
                place={index + 1}
                regionId={region.id}
              />
            )}
          </View>
          <View style={styles.price}>
            <RunnerPrice runner={runner} isLocked={isBlocked || isStale} />
          </View>
        </View>
      ))}
    </View>
  );
}

interface PriceProps {
  readonly runner: EventModel;
  /**
   * True if the race is blocked or the data are stale.
   */
  readonly isLocked: boolean;
}

const RunnerPrice = ({ runner, isLocked }: PriceProps) =>
  runner.isNonRunner ? (
    <NonRunner />
  ) : (
    <OutcomeButton event={runner} owner={runner.name} isLocked={isLocked} source="upcoming_race" />
  );

interface HeaderProps {
  readonly race: GameModel;
  /**
   * While this is `undefined`, the header leaves out the distance.
   */
  readonly info: RaceInfoModel | undefined;
  readonly isHorseRacing: boolean;
}

function RaceCardHeader({ race: { fields, markets }, info, isHorseRacing }: HeaderProps) {
  const { competition, region, startTs } = fields;
  // Sets state in this component when the text changes, which limits that render to the header.
  const timeToStart = useTimeToStart(startTs);
  const inPageDirection = usePageDirection();
  const terms = findWinnerMarket(markets)?.eachWayTerms;
  // Entries can be `false`, `undefined` or an empty text, and are filtered out before joining. So
  // " - " stands between two real parts and never at an end: a greyhound race shows the terms
  // alone.
  const details = [isHorseRacing && info?.distanceText, terms && placesText(terms)];
  return (
    <>
      <View style={styles.names}>
        <View style={styles.place}>
          <RegionMark alias={region.alias} />
          <AppText weight={600} numberOfLines={1} maxFontSizeMultiplier={1.2} style={styles.detail}>
            {competition.name}
          </AppText>
        </View>
        <View accessible style={styles.details}>
          <AppText
            size="small"
            color="textSecondary"
            // Two lines, so that the each-way terms are never cut.
            numberOfLines={2}
            maxFontSizeMultiplier={1.2}
            style={styles.detail}
          >
            {inPageDirection(details.filter(Boolean).join(" - "))}
          </AppText>
          {terms && hasExtraPlaces(terms) && <ExtraPlacesBadge />}
        </View>
      </View>
      <View style={styles.time}>
        <AppText weight={600} maxFontSizeMultiplier={1.2}>
          {timeToStart}
        </AppText>
        <AppText size="small" color="textSecondary" maxFontSizeMultiplier={1.2}>
          {formatEpochSeconds(startTs, "time")}
        </AppText>
      </View>
    </>
  );
}

/**
 * `pointerEvents` decides who gets a tap: "none" on the header and names passes it to the area
 * behind, while "box-none" on a runner's row does so for the row itself but keeps its price button
 * active. Names and price share the free width 4 to 2.
 */
const styles = StyleSheet.create({
  card: { flex: 1, borderRadius: 5, overflow: "hidden" },
  header: {
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    paddingHorizontal: 8,
    pointerEvents: "none",
  },
  place: { flexDirection: "row", alignItems: "center", gap: 8 },
  details: { flexDirection: "row", alignItems: "center", gap: 4, paddingStart: 28 },
  detail: { flexShrink: 1 },
  runner: {
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    paddingHorizontal: 8,
    pointerEvents: "box-none",
  },
  line: { position: "absolute", top: 0, start: 8, end: 8 },
  names: { flex: 4, pointerEvents: "none" },
  price: { flex: 2, height: 40, flexDirection: "row", justifyContent: "center" },
  time: { alignItems: "flex-end" },
});
