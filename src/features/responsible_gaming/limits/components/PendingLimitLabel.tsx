/*
 * Says below a field until when its new limit is pending and, if there is an old limit, how much
 * that is.
 */
import type { Decimal } from "decimal.js";
import { StyleSheet, View } from "react-native";
import { formatEpochSeconds } from "@/core/formats/dateFormatPattern";
import { translate } from "@/core/localization/translate";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { AppText } from "@/ui_kit/text/AppText";
import type { DepositLimitEntry } from "../DepositLimitEntry";
import { formatLimit } from "./formatLimit";

interface Props {
  readonly entry: DepositLimitEntry;
  /** The limit that stays in force until `entry` takes effect. */
  readonly inForce?: Decimal;
}

/** Says when the limit that the field already shows will take effect. */
export function PendingLimitLabel({ entry, inForce }: Props) {
  // These texts lie directly under DEPOSIT_LIMITS, not under TAB.LIMIT, where `sayLimit` looks.
  const textOf = (key: string, args: Readonly<Record<string, string>>) =>
    translate(`USER.USER_PAGE.DEPOSIT_LIMITS.${key}`, args);
  // Without a limit in force, the second entry is undefined and gets filtered out before joining,
  // which leaves no trailing space. A limit of 0 is a Decimal object, so it is still named.
  const texts = [
    textOf("PENDING_UNTIL", { date: formatEpochSeconds(entry.effectDate) }),
    inForce && textOf("IN_FORCE_UNTIL_THEN", { amount: formatLimit(inForce) }),
  ];
  return (
    <View testID="pending_deposit_limit_label" style={styles.row}>
      <AppIcon name="clock" size={16} color="iconSecondary" />
      <AppText size="small" weight={600} style={styles.text}>
        {texts.filter(Boolean).join(" ")}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: 8, paddingTop: 6, paddingHorizontal: 8 },
  text: { flexShrink: 1 },
});
