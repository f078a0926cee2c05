/*
 * Shows where a game belongs and links to its neighbours. The page's status and the game's fields
 * decide between the title, a skeleton and nothing. A tap on a race opens the races of its day in
 * that region, and on other games the competition.
 */
import { StyleSheet, View } from "react-native";
import { openPage } from "@/core/navigation/openPage";
import { isEsport } from "@/core/sport/catalog/esportSportIds";
import { isRacingSport } from "@/core/sport/catalog/isRacingSport";
import type { GameFields } from "@/core/sport/GameModel";
import { useNotifier } from "@/core/state/useNotifier";
import { toCalendarDay } from "@/core/time/calendarDays";
import { racingTypeOf } from "@/features/racing/racingTypes";
import type { GameSubscriptionController } from "@/features/sport/event/GameSubscriptionController";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { SkeletonBlock } from "@/ui_kit/states/SkeletonBlock";
import { AppText } from "@/ui_kit/text/AppText";

/** The game's region and competition. A tap opens the other games there. */
export function GameTitle({ page }: { readonly page: GameSubscriptionController }) {
  const status = useNotifier(page, ({ status }) => status);
  const fields = useNotifier(page, ({ game }) => game?.fields);
  // Checked before the fields, so a game that is not found shows no title even if its fields are
  // still there.
  if (status === "gameNotFound") return null;
  // The skeleton is only for loading. With any other status and no fields, such as after a failed
  // first load, the space stays empty.
  if (!fields) return status === "loading" ? <TitleSkeleton /> : null;
  const { sport, region, competition } = fields;
  const isRace = isRacingSport(sport.id);
  return (
    <CustomTapArea
      role="link"
      onTap={() => (isRace ? openRacesOfDay(fields) : openCompetition(fields))}
      hitSlop={{ top: 2, bottom: 2 }}
      style={styles.titles}
    >
      <AppText {...line} color="textSecondary" style={styles.region}>
        {region.name}
      </AppText>
      <View style={styles.competition}>
        <AppText {...line} size="title" style={styles.name}>
          {competition.name}
        </AppText>
        <AppIcon name="chevronDown" size={12} color="iconSecondary" />
      </View>
    </CustomTapArea>
  );
}

/**
 * The start is in seconds, but Date takes milliseconds: 86400 becomes 86400000, the start of 2
 * January 1970 in UTC. The day is that of this race, not today. Of the region only the id and name
 * are passed on.
 */
const openRacesOfDay = ({ sport, region: { id, name }, startTs }: GameFields) =>
  openPage("RaceDayPage", {
    type: racingTypeOf(sport.id),
    day: toCalendarDay(new Date(startTs * 1000)),
    region: { id, name },
  });

const openCompetition = ({ sport, region, competition }: GameFields) =>
  openPage("CompetitionPage", {
    competitionId: competition.id,
    regionId: region.id,
    sportId: sport.id,
    sportName: sport.name,
    regionName: region.name,
    isEsport: isEsport(sport.id),
  });

/**
 * Uses the same container style as the loaded title, so both take the same share of the width.
 */
const TitleSkeleton = () => (
  <View style={[styles.titles, styles.skeleton]}>
    <SkeletonBlock width={80} height={12} radius={4} />
    <SkeletonBlock width={140} height={14} radius={4} />
  </View>
);

/**
 * Shared by both lines of text. Font scaling stops at 1.2, because the line heights of 18 and 22
 * leave little room for larger text.
 */
const line = { weight: 600, numberOfLines: 1, maxFontSizeMultiplier: 1.2 } as const;

const styles = StyleSheet.create({
  titles: { flex: 1, paddingEnd: 16 },
  skeleton: { gap: 6 },
  region: { lineHeight: 18 },
  competition: { flexDirection: "row", alignItems: "center", gap: 8 },
  name: { flexShrink: 1, lineHeight: 22 },
});
