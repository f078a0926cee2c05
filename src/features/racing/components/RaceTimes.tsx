/*
 * Draws one meeting: its name, an optional mark, and a strip that scrolls sideways with a button
 * for each race's start. `RaceTimes` passes `list` down, and each `RaceTime` subscribes to it for
 * its own each-way terms, which decide on the badge for extra places. A tap hands the race's id to
 * `onTap`.
 */
import { ScrollView, StyleSheet, View } from "react-native";
import { formatEpochSeconds } from "@/core/formats/dateFormatPattern";
import { currentLocale } from "@/core/localization/currentLocale";
import { translate } from "@/core/localization/translate";
import type { ListedGame } from "@/core/sport/compareGames";
import type { GameListSubscription } from "@/core/sport/GameListSubscription";
import { findWinnerMarket } from "@/core/sport/marketHelpers";
import { useNotifier } from "@/core/state/useNotifier";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { AppText } from "@/ui_kit/text/AppText";
import { hasExtraPlaces } from "../eachWayTerms";
import { ExtraPlacesBadge } from "./ExtraPlacesBadge";

interface Props {
  /**
   * Source of the markets. From `races` come only ids, start times and the competition.
   */
  readonly list: GameListSubscription;
  /** The races of one meeting, sorted by start. */
  readonly races: readonly ListedGame[];
  readonly onTap: (raceId: number) => void;
}

export function RaceTimes({ list, races, onTap }: Props) {
  const { surfaceVariant: backgroundColor } = useAppTheme();
  // The races share a competition, so the first one tells the name and the mark.
  const competition = races[0]?.competition;
  return (
    <View style={styles.meeting}>
      <View style={styles.title}>
        <AppText weight={500} numberOfLines={1} style={styles.name}>
          {competition?.name}
        </AppText>
        {competition?.bog && (
          <View style={[styles.mark, { backgroundColor }]}>
            <AppText size="micro" weight={600} color="textSecondary">
              {translate("RACING.COMPETITION.BOG.TITLE").toLocaleUpperCase(currentLocale())}
            </AppText>
          </View>
        )}
      </View>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.times}
      >
        {races.map((race) => (
          <RaceTime key={race.id} list={list} race={race} onTap={onTap} />
        ))}
      </ScrollView>
    </View>
  );
}

interface TimeProps extends Pick<Props, "list" | "onTap"> {
  readonly race: ListedGame;
}

function RaceTime({ list, race: { id, startTs }, onTap }: TimeProps) {
  const { surfaceVariant } = useAppTheme();
  // Looks the race up by id on each notice, so that the terms follow the list's current markets. A
  // race that the list doesn't hold counts as one without markets, and without terms there is no
  // badge.
  const terms = useNotifier(
    list,
    () => findWinnerMarket(list.find(id)?.markets ?? [])?.eachWayTerms,
  );
  // `startTs` is in seconds, the clock in milliseconds: 1,000 becomes 1,000,000. At the exact
  // start the race already counts as off, which removes the button's background and dims its text,
  // but it can still be tapped.
  const isOff = startTs * 1000 <= Date.now();
  return (
    <CustomTapArea
      hitSlop={{ top: 6, bottom: 6 }}
      onTap={() => onTap(id)}
      style={[styles.time, !isOff && { backgroundColor: surfaceVariant }]}
    >
      <AppText
        weight={600}
        color={isOff ? "textSecondary" : "textPrimary"}
        maxFontSizeMultiplier={1.2}
      >
        {formatEpochSeconds(startTs, "time")}
      </AppText>
      {terms && hasExtraPlaces(terms) && (
        <View style={styles.badge}>
          <ExtraPlacesBadge />
        </View>
      )}
    </CustomTapArea>
  );
}

/**
 * A button is 32 high and its `hitSlop` adds 6 above and below, which makes 44 to tap. The badge's
 * `top` of -8 uses up the strip's top padding of 8, so a smaller padding would let the scroll view
 * cut it off.
 */
const styles = StyleSheet.create({
  meeting: { paddingBottom: 8 },
  title: { flexDirection: "row", alignItems: "center", gap: 8, paddingHorizontal: 16 },
  name: { flexShrink: 1 },
  mark: { paddingHorizontal: 4, borderRadius: 3 },
  // Padding for the badges of extra places, which stick out at the top.
  times: { gap: 8, paddingHorizontal: 8, paddingTop: 8, paddingBottom: 4 },
  time: { height: 32, justifyContent: "center", paddingHorizontal: 12, borderRadius: 5 },
  badge: { position: "absolute", top: -8, end: -6 },
});
