/*
 * Draws one password rule, with a small ring that gives way to a check mark once the rule is met.
 * The parent decides that and passes it in. Screen readers get the row as one element, whose label
 * includes the state, because the mark alone says nothing to them.
 */
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { AppIcon } from "../pictures/AppIcon";
import { AppText } from "../text/AppText";

interface Props {
  readonly rule: string;
  readonly isMet: boolean;
}

/** A requirement for a new password. It's checked off while typing, and never turns red. */
export function PasswordRuleRow({ rule, isMet }: Props) {
  const { iconSecondary: borderColor } = useAppTheme();
  return (
    <View
      accessible
      aria-live="polite"
      aria-label={translate(isMet ? "PASSWORD_RULE.MET" : "PASSWORD_RULE.OPEN", { rule })}
      style={styles.row}
    >
      <View style={styles.mark}>
        {isMet ? (
          <AppIcon name="check" size={16} color="positiveIcon" />
        ) : (
          <View style={[styles.ring, { borderColor }]} />
        )}
      </View>
      <AppText size="small" color={isMet ? "textPrimary" : "textSecondary"} style={styles.rule}>
        {rule}
      </AppText>
    </View>
  );
}

/**
 * The mark's box has a fixed size, so the text stays in place when the ring of 6 is replaced by a
 * check mark of 16.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", gap: 8, paddingHorizontal: 8, paddingVertical: 2 },
  mark: { width: 20, height: 16, alignItems: "center", justifyContent: "center" },
  ring: { width: 6, height: 6, borderWidth: 1, borderRadius: 3 },
  rule: { flex: 1 },
});
