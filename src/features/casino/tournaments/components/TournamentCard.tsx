/*
 * Draws a tournament in a list: a large tap area with picture, prize fund, name and dates, and a
 * row of buttons below it. The tap area and the details button open the same page, but only the
 * button logs a click. The join button is there only while the tournament is running or still to
 * come. `place` goes along to the page, the click event and the join button, so that each knows
 * which list the player came from.
 */
import type { Decimal } from "decimal.js";
import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import { currentUserId } from "@/core/session/currentUserId";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { AppText } from "@/ui_kit/text/AppText";
import { useLeftToRight } from "@/ui_kit/text/useLeftToRight";
import { formatPeriod } from "../formatPeriod";
import { formatTournamentAmount } from "../formatTournamentAmount";
import type { Tournament } from "../Tournament";
import { TournamentJoinButton } from "./TournamentJoinButton";
import { TournamentPicture } from "./TournamentPicture";
import { TournamentPrizeFundRow } from "./TournamentPrizeFundRow";

interface Props {
  readonly tournament: Tournament;
  /** The list's name in analytics. */
  readonly place: string;
}

/**
 * With `memo`, a card renders again for its parent only if `tournament` or `place` is another
 * value. A list that passes the same objects therefore spares its unchanged cards.
 */
export const TournamentCard = memo(function TournamentCard({ tournament, place }: Props) {
  const { divider } = useAppTheme();
  const leftToRight = useLeftToRight();
  const { id, name, description, stage, startDate, endDate } = tournament;
  // May be empty. Then the row with the calendar is left out, and the label of the tap area skips
  // it too.
  const period = formatPeriod(startDate, endDate);
  const open = () => openPage("TournamentDetailsPage", { tournamentId: id, place });
  // The event is logged before the page opens, with the user of that moment rather than the one at
  // render time.
  const showDetails = () => {
    logAnalyticsEvent("tournaments_details_click", { user_id: currentUserId(), place });
    open();
  };
  return (
    <View style={[styles.card, { borderColor: divider }]}>
      <CustomTapArea
        label={[name, ...describeMoney(tournament), period, description].filter(Boolean).join(", ")}
        allowsRapidTaps={false}
        onTap={open}
        style={styles.part}
      >
        <TournamentPicture tournament={tournament} />
        <View style={styles.texts}>
          <TournamentPrizeFundRow tournament={tournament} />
          <View>
            <AppText size="title" weight={600}>
              {name}
            </AppText>
            {description !== "" && (
              <AppText size="small" color="textSecondary" numberOfLines={2}>
                {description}
              </AppText>
            )}
          </View>
          {period !== "" && (
            <View style={styles.period}>
              <AppIcon name="calendar" size={16} color="iconSecondary" />
              <AppText size="small" color="textSecondary">
                {leftToRight(period)}
              </AppText>
            </View>
          )}
        </View>
      </CustomTapArea>
      <View style={styles.buttons}>
        <View style={styles.button}>
          <CustomButton
            style="grey"
            text={translate("TOURNAMENTS.TOURNAMENT_CARD.DETAILS_BUTTON")}
            allowsRapidTaps={false}
            onTap={showDetails}
          />
        </View>
        {(stage === "running" || stage === "future") && (
          <View style={styles.button}>
            <TournamentJoinButton tournament={tournament} place={place} isHollow />
          </View>
        )}
      </View>
    </View>
  );
});

/**
 * Gives the prize fund and the fee as plain texts for the label of the tap area, which joins them
 * with name, dates and description. Without dates and description, the label consists of the name
 * and these two texts.
 */
const describeMoney = (tournament: Tournament): readonly string[] => {
  // Both amounts are formatted with the tournament they belong to, as everywhere on the card.
  const format = (amount: Decimal) => formatTournamentAmount(amount, tournament);
  const { prizeFund, registrationAmount } = tournament;
  return [
    `${translate("TOURNAMENTS.PRIZE_FUND")} ${format(prizeFund)}`,
    translate("TOURNAMENTS.BUY_IN_FEE", { sum: format(registrationAmount), currency: "" }),
  ];
};

/**
 * Each button has `flex: 1`: two of them share the row equally, and the details button alone fills
 * it.
 */
const styles = StyleSheet.create({
  card: { gap: 8, paddingHorizontal: 8, paddingTop: 8, paddingBottom: 16, borderBottomWidth: 1 },
  part: { gap: 8 },
  texts: { gap: 8, paddingHorizontal: 8 },
  period: { flexDirection: "row", alignItems: "center", gap: 8 },
  buttons: { flexDirection: "row", gap: 8 },
  button: { flex: 1 },
});
