/*
 * Connects the countdown controller with an alert that interrupts play. The interval from the
 * player's profile goes into the controller, and when a `realityCheck` comes out, an alert shows
 * its figures with two ways on. Continuing reports back to the controller, while quitting leaves
 * the game for the balance history. The hook itself keeps no state.
 */
import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { type AlertRequest, presentAlert } from "@/core/feedback/showAlert";
import { appendCurrencySymbol } from "@/core/formats/appendCurrencySymbol";
import { formatAmount } from "@/core/formats/formatAmount";
import { formatClock } from "@/core/formats/formatClock";
import { translate } from "@/core/localization/translate";
import { closeDrawerAndPopToRoot } from "@/core/navigation/closeDrawerAndPopToRoot";
import { openPage } from "@/core/navigation/openPage";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { MoneyLine } from "@/ui_kit/rows/MoneyLine";
import type { CountdownController, RealityCheck } from "../CountdownController";

/** Asks players who want to be reminded whether they'd rather stop, each time that it's due. */
export function useRealityCheck(clock: CountdownController) {
  // Only the interval is taken from the session, so the effect below doesn't set it again when
  // something else in the profile changes.
  const interval = useController(
    UserSessionController,
    ({ profile }) => profile.session.activeTimeInCasino,
  );
  useEffect(() => clock.setRealityCheckInterval(interval), [clock, interval]);

  const check = useNotifier(clock, ({ realityCheck }) => realityCheck);
  // One alert belongs to one check. When the check changes or goes away, or the page unmounts, the
  // cleanup closes that same alert object, so none stays behind over another page.
  useEffect(() => {
    if (!check) return;
    const alert = buildAlert(check, () => clock.continuePlaying());
    presentAlert(alert);
    return () => alertQueue.close(alert);
  }, [clock, check]);
}

/**
 * The texts and figures are fixed when the alert is built, so the duration doesn't run on while
 * the player decides.
 */
const buildAlert = (check: RealityCheck, onContinue: () => void): AlertRequest => ({
  testID: "RealityCheck",
  title: translate("REALITY_CHECK.POP_UP.TITLE"),
  subtitle: translate("REALITY_CHECK.POP_UP.DESCRIPTION"),
  content: <Summary check={check} />,
  actions: [
    {
      label: translate("REALITY_CHECK.POP_UP.BUTTON.CONTINUE"),
      style: "ok",
      onPressed: onContinue,
    },
    { label: translate("REALITY_CHECK.POP_UP.BUTTON.QUIT"), style: "ok", onPressed: quit },
  ],
});

/** What was played for can be seen at once. */
function quit() {
  // Going back to the root comes first: done afterwards, it would also remove the history page.
  closeDrawerAndPopToRoot();
  openPage("BalanceHistoryPage");
}

/**
 * Without `pnl` the duration is the only line. The amounts are formatted as plain numbers first
 * and get the currency symbol afterwards.
 */
const Summary = ({ check: { elapsed, pnl } }: { readonly check: RealityCheck }) => (
  <View style={styles.lines}>
    <MoneyLine
      label={translate("REALITY_CHECK.POP_UP.INFO.DURATION")}
      amount={formatClock(elapsed)}
    />
    {pnl && (
      <>
        <MoneyLine
          label={translate("REALITY_CHECK.POP_UP.INFO.DUD")}
          amount={appendCurrencySymbol(formatAmount(pnl.dudTotal))}
        />
        <MoneyLine
          label={translate("REALITY_CHECK.POP_UP.INFO.WON")}
          amount={appendCurrencySymbol(formatAmount(pnl.winTotal))}
        />
        <MoneyLine
          label={translate("REALITY_CHECK.POP_UP.INFO.SESSION_RESULT")}
          amount={appendCurrencySymbol(formatAmount(pnl.profit))}
        />
      </>
    )}
  </View>
);

const styles = StyleSheet.create({ lines: { alignSelf: "stretch", marginTop: 8 } });
