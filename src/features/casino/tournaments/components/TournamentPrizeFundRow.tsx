/*
 * Lays out the money of a tournament at the start of a row and its time at the end. The time part
 * is a countdown to the end of registration, or a short state with an icon when there is nothing
 * to count down to.
 */
import { StyleSheet, View } from "react-native";
import { readUtcDate } from "@/core/formats/parseUtcDate";
import { translate } from "@/core/localization/translate";
import { currentCurrency } from "@/core/session/currentCurrency";
import { AppIcon, type IconName } from "@/ui_kit/pictures/AppIcon";
import { AmountText } from "@/ui_kit/text/AmountText";
import { AppText } from "@/ui_kit/text/AppText";
import { CountdownView } from "@/ui_kit/text/CountdownView";
import { formatTournamentAmount } from "../formatTournamentAmount";
import { isOver, type Tournament } from "../Tournament";

interface Props {
  readonly tournament: Tournament;
}

/** A tournament's prize fund, the price to join, and the time left to register. */
export function TournamentPrizeFundRow({ tournament }: Props) {
  // An empty currency makes the prize fall back to the player's current one. The price to join
  // already carries its symbol from formatTournamentAmount, so the currency in its translated text
  // is left blank.
  const { prizeFund, registrationAmount, currency } = tournament;
  return (
    <View style={styles.row}>
      <View style={styles.money}>
        <View style={styles.label}>
          <AppIcon name="trophy" size={16} color="iconSecondary" />
          <AppText size="small" color="textSecondary">
            {translate("TOURNAMENTS.PRIZE_FUND")}
          </AppText>
        </View>
        <AmountText
          value={prizeFund}
          currency={currency || currentCurrency()}
          size="headline"
          weight={700}
        />
        <AppText size="caption" weight={600} color="textSecondary">
          {translate("TOURNAMENTS.BUY_IN_FEE", {
            sum: formatTournamentAmount(registrationAmount, tournament),
            currency: "",
          })}
        </AppText>
      </View>
      <View style={styles.time}>
        <TimeLeft tournament={tournament} />
      </View>
    </View>
  );
}

/**
 * Being over comes before the date: a tournament cancelled while registration was still open shows
 * that it's cancelled, not a countdown.
 */
function TimeLeft({ tournament }: Props) {
  const until = readUtcDate(tournament.registrationEndDate);
  if (isOver(tournament)) {
    // Whatever is over without the stage "finished" is shown as cancelled.
    return tournament.stage === "finished" ? (
      <State icon="check" text={translate("TOURNAMENTS.TOURNAMENT_CARD.STATUS.FINISHED")} />
    ) : (
      <State icon="close" text={translate("TOURNAMENTS.TOURNAMENT_CARD.STATUS.CANCELED")} />
    );
  }
  // Without a readable date there is nothing to count down to, so the place stays empty.
  if (until === undefined) return null;
  // The countdown gets its replacement up front, for when registration ends while the row is on
  // screen.
  return (
    <CountdownView
      isAtEnd
      until={until}
      caption={translate("TOURNAMENTS.TOURNAMENT_CARD.REGISTRATION_ENDS")}
      whenOver={
        <State icon="clock" text={translate("TOURNAMENTS.TOURNAMENT_CARD.REGISTRATION_OVER")} />
      }
    />
  );
}

const State = ({ icon, text }: { readonly icon: IconName; readonly text: string }) => (
  <View style={styles.state}>
    <AppIcon name={icon} size={20} color="iconSecondary" />
    <AppText size="small" weight={600} color="textSecondary">
      {text}
    </AppText>
  </View>
);

/**
 * The auto margin pushes the time to the end of its line, also after it has wrapped below the
 * prize.
 */
const styles = StyleSheet.create({
  // With large text on a small phone, the prize and the time each take a line of their own.
  row: { flexDirection: "row", flexWrap: "wrap", gap: 8 },
  money: { flexShrink: 1 },
  label: { flexDirection: "row", alignItems: "center", gap: 6 },
  time: { marginStart: "auto" },
  state: { flexDirection: "row", alignItems: "center", gap: 6 },
});
