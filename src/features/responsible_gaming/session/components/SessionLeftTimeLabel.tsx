/*
 * Shows the minutes left in one period as words, taken from the time that `SessionLimitController`
 * has loaded.
 */
import { StyleSheet } from "react-native";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { AppText } from "@/ui_kit/text/AppText";
import { formatMinutesAsWords } from "../formatMinutesAsWords";
import type { SessionLimitPeriodType } from "../SessionDurationLimits";
import { SessionLimitController } from "../SessionLimitController";

interface Props {
  readonly period: SessionLimitPeriodType;
}

/** How much longer the player may play in this period. Nothing where nobody knows. */
export function SessionLeftTimeLabel({ period }: Props) {
  // Undefined in two cases: no time has loaded yet, or it has loaded without this period.
  const minutes = useController(SessionLimitController, ({ timeLeft }) => timeLeft.value?.[period]);
  // Compared with `undefined` because 0 must be shown: it tells players that their time is used
  // up.
  if (minutes === undefined) return null;
  return (
    <AppText size="small" weight={600} color="textSecondary" style={styles.label}>
      {translate("USER.USER_PAGE.TIME-LIMITS.LEFT_TIME")} {formatMinutesAsWords(minutes)}
    </AppText>
  );
}

const styles = StyleSheet.create({ label: { paddingTop: 3, paddingHorizontal: 8 } });
