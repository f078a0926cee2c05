/*
 * Runs the RealityCheckClock while a casino game is in view and shows an alert when the clock says
 * that a reminder is due. The interval comes from the player's profile, and both answers restart
 * the clock. The clock is shared by all game views, which is why a view first checks whether
 * another one is already asking. The summary in the alert reads the played time and the results
 * from the same clock.
 */
import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { periodOfMinutes } from "@/core/config/limitPeriods";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { showAlert } from "@/core/feedback/showAlert";
import { appendCurrencySymbol } from "@/core/formats/appendCurrencySymbol";
import { formatAmount } from "@/core/formats/formatAmount";
import { formatLimitPeriod } from "@/core/formats/formatLimitPeriod";
import { translate } from "@/core/localization/translate";
import { closeDrawerAndPopToRoot } from "@/core/navigation/closeDrawerAndPopToRoot";
import { openLatestMovements } from "@/core/navigation/pageOpeners";
import { useController } from "@/core/state/useController";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { AmountRow } from "@/ui_kit/rows/AmountRow";
import { HairlineDivider } from "@/ui_kit/rows/HairlineDivider";
import type { CasinoSessionPnl } from "../CasinoSessionPnl";
import { RealityCheckClock } from "../RealityCheckClock";

const textOf = (key: string) => translate(`REALITY_CHECK.POP_UP.${key}`);

/**
 * For each view of a casino game. Reminds players regularly of how long they have played, and asks
 * whether to go on.
 */
export function useRealityCheck() {
  const clock = useController(RealityCheckClock);
  const interval = useController(
    UserSessionController,
    ({ profile }) => profile.session.activeTimeInCasino,
  );
  // The function that `play` returns is the effect's cleanup: React calls it when the view goes
  // away, and before playing anew with a changed interval.
  useEffect(() => clock.play(interval), [clock, interval]);

  const isDue = useController(RealityCheckClock, ({ isDue }) => isDue);
  useEffect(() => {
    // Of two games, one over the other, only one asks.
    const isAsked = alertQueue.alerts.some(({ title }) => title === textOf("TITLE"));
    // Returning without a cleanup matters here: a view that has not asked must not remove the
    // alert of the one that has.
    if (!isDue || isAsked) return;
    const goOn = () => clock.restart();
    // Leaving restarts the clock too, so a game opened later begins with a full interval.
    const stop = () => {
      clock.restart();
      closeDrawerAndPopToRoot();
      // Shows what the player has won and lost.
      openLatestMovements();
    };
    return showAlert(textOf("TITLE"), {
      subtitle: textOf("DESCRIPTION"),
      content: <Summary />,
      primaryAction: { label: textOf("BUTTON.CONTINUE"), style: "ok", onPressed: goOn },
      lastAction: { label: textOf("BUTTON.QUIT"), style: "ok", onPressed: stop },
    });
  }, [clock, isDue]);
}

function Summary() {
  // Subscribes to the clock instead of taking props, so the figures can still change while the
  // alert is open.
  const seconds = useController(RealityCheckClock, ({ playedSeconds }) => playedSeconds);
  const pnl = useController(RealityCheckClock, ({ pnl }) => pnl.value);
  // Until the results are there, `pnl` itself is passed on and formatAmount is not called.
  const amount = (name: keyof CasinoSessionPnl) =>
    appendCurrencySymbol(pnl && formatAmount(pnl[name]));
  // Rounds to whole minutes but shows at least one: 20 seconds would round to 0 and become 1, and
  // 1830 seconds become 31 minutes.
  const time = formatLimitPeriod(periodOfMinutes(Math.max(1, Math.round(seconds / 60))));
  return (
    <View style={styles.lines}>
      <AmountRow label={textOf("INFO.DURATION")} amount={time} />
      <HairlineDivider />
      <AmountRow label={textOf("INFO.DUD")} amount={amount("dudTotal")} />
      <HairlineDivider />
      <AmountRow label={textOf("INFO.WON")} amount={amount("winTotal")} />
      <HairlineDivider />
      <AmountRow isTotal label={textOf("INFO.SESSION_RESULT")} amount={amount("profit")} />
    </View>
  );
}

const styles = StyleSheet.create({ lines: { alignSelf: "stretch", gap: 6, marginTop: 12 } });
