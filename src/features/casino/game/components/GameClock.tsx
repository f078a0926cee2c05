/*
 * Renders one centred line of small text: the time of day, the time played and, where the site's
 * configuration asks for it, the net win. `elapsed` and `netWin` come from the countdown
 * controller through `useNotifier`, so a change to either renders the line again. The time of day
 * has no timer of its own here.
 */
import { StyleSheet } from "react-native";
import { siteConfig } from "@/core/config/siteConfig";
import { dateFormatPattern } from "@/core/formats/dateFormatPattern";
import { formatClock } from "@/core/formats/formatClock";
import { formatMoney } from "@/core/formats/formatMoney";
import { translate } from "@/core/localization/translate";
import { useNotifier } from "@/core/state/useNotifier";
import { AppText } from "@/ui_kit/text/AppText";
import { useLeftToRight } from "@/ui_kit/text/useLeftToRight";
import type { CountdownController } from "../CountdownController";

/** The time, how long the player has played, and the net win. */
export function GameClock({ clock }: { readonly clock: CountdownController }) {
  const leftToRight = useLeftToRight();
  const elapsed = useNotifier(clock, (clock) => clock.elapsed);
  const netWin = useNotifier(clock, (clock) => clock.netWin);
  // Zero is tested first, so that an even result stays neutral: -5 gets the error colour, 0 the
  // secondary one and 5 the success one.
  const netWinColor = netWin.isZero()
    ? "textSecondary"
    : netWin.isNegative()
      ? "errorText"
      : "successText";
  // The date is read while rendering, so the time shown is as old as the last render.
  return (
    <AppText size="micro" color="textSecondary" maxFontSizeMultiplier={1.2} style={styles.line}>
      {leftToRight(`${dateFormatPattern(new Date(), "time")}, ${formatClock(elapsed)}`)}
      {siteConfig().casino.netWin && (
        <>
          {", "}
          <AppText size="micro" weight={600}>
            {translate("CASINO.LABEL.NET_WIN")}{" "}
          </AppText>
          <AppText size="micro" weight={600} color={netWinColor}>
            {formatMoney(netWin)}
          </AppText>
        </>
      )}
    </AppText>
  );
}

const styles = StyleSheet.create({ line: { textAlign: "center" } });
