/*
 * Draws a line with a link to the help page, for use above a list of movements. The sentence is
 * put together from two translations.
 */
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { openHelpPage } from "@/core/navigation/pageOpeners";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { LinkedText } from "@/ui_kit/text/LinkedText";

const textOf = (name: string) => translate(`WALLET.BALANCE_HISTORY.${name}`);

/** For whoever misses a movement. */
export function SupportLine() {
  const { divider: borderColor } = useAppTheme();
  // The second translation stands in brackets before `{support}`, the notation that LinkedText
  // gets for a link. The border's colour depends on the theme, so it can't be part of the static
  // styles.
  return (
    <View style={[styles.line, { borderColor }]}>
      <LinkedText
        size="small"
        color="textSecondary"
        text={`${textOf("TEXT_INFO")} [${textOf("TEXT_SUPPORT")}]{support}`}
        onLink={openHelpPage}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  line: { paddingHorizontal: 16, paddingVertical: 10, borderBottomWidth: 1 },
});
