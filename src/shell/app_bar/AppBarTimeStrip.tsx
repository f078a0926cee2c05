import { useEffect, useState } from "react";
import { StyleSheet } from "react-native";
import { siteConfig } from "@/core/config/siteConfig";
import { useController } from "@/core/state/useController";
import { every } from "@/core/time/timers";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { AppText } from "@/ui_kit/text/AppText";
import { useLeftToRight } from "@/ui_kit/text/useLeftToRight";
import { useIsPageShown } from "../main_navigation/useIsPageShown";

/** The time, or for players how long they have been logged in, where the law wants it in sight. */
export const AppBarTimeStrip = () => (siteConfig().options.appBarTime ? <Clock /> : null);

function Clock() {
  const leftToRight = useLeftToRight();
  const isShown = useIsPageShown();
  // Zero while nobody is logged in.
  const lastLogin = useController(
    UserSessionController,
    ({ profile }) => profile.session.lastLoginDate,
  );
  const [now, setNow] = useState(() => new Date());
  useEffect(() => (isShown ? every(1000, () => setNow(new Date())) : undefined), [isShown]);

  const parts = lastLogin
    ? splitSeconds(now.getTime() / 1000 - lastLogin)
    : [now.getHours(), now.getMinutes(), now.getSeconds()];
  const time = parts.map((part) => String(part).padStart(2, "0")).join(":");
  return (
    <AppText size="micro" color="textSecondary" maxFontSizeMultiplier={1.2} style={styles.clock}>
      {leftToRight(time)}
    </AppText>
  );
}

const splitSeconds = (seconds: number) =>
  [seconds / 3600, (seconds / 60) % 60, seconds % 60].map((part) => Math.max(0, Math.floor(part)));

const styles = StyleSheet.create({ clock: { textAlign: "center" } });
