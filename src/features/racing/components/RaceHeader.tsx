/*
 * Draws the top of a race page: name and start, then card details and clock time, then stream
 * button and status, with an optional closing caption. Everything comes from the page controller
 * through two subscriptions, one to the game's fields and one to the race card, so the header can
 * draw while the card is still missing. Only a horse race takes its details from the card, through
 * `describe`; other sports leave that place empty. The lines have minimum heights, so that late
 * data doesn't shift what stands below.
 */
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { appendCurrencySymbol } from "@/core/formats/appendCurrencySymbol";
import { formatEpochSeconds } from "@/core/formats/dateFormatPattern";
import { formatAmount } from "@/core/formats/formatAmount";
import { translate } from "@/core/localization/translate";
import { isHorseRacingSport } from "@/core/sport/marketHelpers";
import { useNotifier } from "@/core/state/useNotifier";
import { useAppTheme } from "@/core/theme/useAppTheme";
import type { GameSubscriptionController } from "@/features/sport/event/GameSubscriptionController";
import type { RaceInfoModel } from "@/features/sport/event/RaceInfoModel";
import { GameViewBroadcastBtn } from "@/features/sport/event/video/components/GameViewBroadcastBtn";
import { AppText } from "@/ui_kit/text/AppText";
import { useLeftToRight } from "@/ui_kit/text/useLeftToRight";
import { usePageDirection } from "@/ui_kit/text/usePageDirection";
import { isRaceOff } from "../racingTypes";
import { useTimeToStart } from "./useTimeToStart";

/** The name, details and start of a race. */
export function RaceHeader({ page }: { readonly page: GameSubscriptionController }) {
  const { surfaceVariant: backgroundColor } = useAppTheme();
  const fields = useNotifier(page, ({ game }) => game?.fields);
  const info = useNotifier(page, ({ raceInfo }) => raceInfo);
  // Hooks must run in the same order on every render, so this one gets 0 while the fields are
  // missing, and the early return comes only after the last hook.
  const timeToStart = useTimeToStart(fields?.startTs ?? 0);
  const leftToRight = useLeftToRight();
  const inPageDirection = usePageDirection();
  const { fontScale } = useWindowDimensions();
  if (!fields) return null;
  const { team1Name, startTs, addInfoName, isBlocked } = fields;
  const { raceStatus } = fields.info;
  const isOff = isRaceOff(fields);
  // A start in 30 hours is 108,000,000 ms away, more than the 86,400,000 of a day, so the date is
  // shown. A start in 2 hours shows the time left.
  const beforeStart = isFarAhead(startTs)
    ? formatEpochSeconds(startTs, "dayMonthFullText")
    : timeToStart;
  // Races often start late, and take bets until then.
  const isLate = !isBlocked && startTs * 1000 <= Date.now();
  // A race past its start time that is neither off nor blocked gives `false`, which React draws as
  // nothing. A blocked one that isn't off yet keeps showing `beforeStart`.
  const start = isOff ? translate("SPORT.GAME.RACING.TIME_PASSED.TITLE") : !isLate && beforeStart;
  const card = isHorseRacingSport(fields) ? info : undefined;
  // Compared without regard to case: a card titled "SPRING CUP" under the heading "Spring Cup"
  // would only print the same name twice.
  const hasOwnTitle = card && card.title.toLowerCase() !== team1Name.toLowerCase();
  const title = hasOwnTitle ? card.title : "";
  // Stays a string even without a card, because the text below adds it to the dash. The dash
  // appears only if title and details are both non-empty.
  const details = card ? describe(card, leftToRight) : "";
  return (
    <View style={styles.header}>
      <View style={styles.line}>
        <AppText size="headline" weight={600} role="heading" numberOfLines={2} style={styles.start}>
          {team1Name}
        </AppText>
        <AppText size="title" weight={600}>
          {start}
        </AppText>
      </View>
      <View style={styles.line}>
        {/* Always one line, even while empty, so that the prices below don't move. */}
        <View style={[styles.start, styles.details]}>
          {title !== "" && (
            <AppText size="small" color="textSecondary" numberOfLines={1} style={styles.title}>
              {title}
            </AppText>
          )}
          <AppText size="small" color="textSecondary" numberOfLines={1}>
            {inPageDirection((title && details && "- ") + details)}
          </AppText>
        </View>
        <AppText size="small" color="textSecondary">
          {formatEpochSeconds(startTs, "time")}
        </AppText>
      </View>
      {/* Full height from the start: stream button and status may appear later. */}
      <View style={[styles.line, { minHeight: lineHeight * Math.min(fontScale, maxLetters) }]}>
        <View style={styles.start}>
          <GameViewBroadcastBtn gameId={page.gameId} isRace />
        </View>
        {Boolean(raceStatus) && !isOff && (
          <View style={[styles.status, { backgroundColor }]}>
            <AppText
              size="small"
              weight={500}
              color="textSecondary"
              maxFontSizeMultiplier={maxLetters}
            >
              {raceStatus}
            </AppText>
          </View>
        )}
      </View>
      {addInfoName !== "" && (
        <AppText size="caption" color="textSecondary">
          {addInfoName}
        </AppText>
      )}
    </View>
  );
}

/** For races that start in more than a day, the date is shown instead of the time left. */
const isFarAhead = (startTs: number) => startTs * 1000 - Date.now() > 24 * 3_600_000;

/** "1m 2f - 1st: 12 000 €" */
function describe(
  { distanceText, prizes: [prize] }: RaceInfoModel,
  leftToRight: (text: string) => string,
) {
  // Only the first prize is used. If the list is empty, `prize` and `amount` are undefined.
  const amount = prize && formatAmount(prize, { decimals: 0, isGrouped: true });
  const first = translate("RACING.FORECAST.DUD_TYPE.1_ST.TITLE");
  // `filter(Boolean)` drops a missing distance or prize together with its separator, so one part
  // stands alone and none gives an empty string.
  return [distanceText, amount && `${first}: ${leftToRight(appendCurrencySymbol(amount))}`]
    .filter(Boolean)
    .join(" - ");
}

const lineHeight = 20;
/**
 * Limits both the status text and the height reserved for it, so the two must share this value. At
 * a font scale of 1.5 the line is 20 * 1.2 = 24 high, at 1 it is 20.
 */
const maxLetters = 1.2;

const styles = StyleSheet.create({
  header: { gap: 4, paddingHorizontal: 16, paddingVertical: 8 },
  line: { minHeight: lineHeight, flexDirection: "row", alignItems: "center", gap: 8 },
  start: { flex: 1, alignItems: "flex-start" },
  details: { flexDirection: "row", gap: 4 },
  title: { flexShrink: 1 },
  status: { paddingHorizontal: 6, paddingVertical: 2, borderRadius: 5 },
});
