/*
 * Shows one line of time where the site's options ask for it: the time since login for players,
 * the time of day for guests. The option is checked in the outer component, so the clock's hooks
 * don't run where the strip isn't wanted.
 */
import { StyleSheet } from "react-native";
import { siteConfig } from "@/core/config/siteConfig";
import { dateFormatPattern } from "@/core/formats/dateFormatPattern";
import { formatClock } from "@/core/formats/formatClock";
import { useController } from "@/core/state/useController";
import { useNow } from "@/core/time/useNow";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { AppText } from "@/ui_kit/text/AppText";
import { useLeftToRight } from "@/ui_kit/text/useLeftToRight";

/** The time, or how long the player has been logged in, where the law wants it visible. */
export const AppBarTimeStrip = () => (siteConfig().options.appBarTime ? <Clock /> : null);

function Clock() {
  const leftToRight = useLeftToRight();
  // Zero while nobody is logged in.
  const lastLogin = useController(
    UserSessionController,
    ({ profile }) => profile.session.lastLoginDate,
  );
  const now = useNow();
  // now is in milliseconds, lastLogin in seconds: 1,700,000,090,000 and 1,700,000,000 give
  // formatClock 90.
  const time = lastLogin
    ? formatClock(now / 1000 - lastLogin)
    : dateFormatPattern(new Date(now), "timeWithSeconds");
  return (
    <AppText size="micro" color="textSecondary" maxFontSizeMultiplier={1.2} style={styles.clock}>
      {leftToRight(time)}
    </AppText>
  );
}

const styles = StyleSheet.create({ clock: { textAlign: "center" } });
