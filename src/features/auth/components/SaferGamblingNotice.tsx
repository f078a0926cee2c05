/*
 * Builds the notice from translated texts whose keys depend on the page. The description is there
 * in both layouts, while the shield row and the regulator's logo are left out when the notice is
 * compact. The logo also disappears in lite mode, which `Licence` checks for itself.
 */
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { RegulatorLogo } from "@/features/content/components/RegulatorLogo";
import { LiteModeController } from "@/page_frame/LiteModeController";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { AppText } from "@/ui_kit/text/AppText";
import { MarkdownText } from "@/ui_kit/text/MarkdownText";

interface Props {
  /**
   * Leaves only the description.
   */
  readonly isCompact?: boolean;
  /** The page that shows the notice. Each has its own text. */
  readonly page?: "LOGIN" | "REGISTRATION";
}

/**
 * The notice that some countries require below every login, and some brands below their registration.
 */
export const SaferGamblingNotice = ({ isCompact = false, page = "LOGIN" }: Props) => (
  <View style={styles.column}>
    <MarkdownText
      text={translate(`${page}.SAFER_GAMBLING.DESCRIPTION`, undefined, false)}
      size="caption"
      color="textSecondary"
    />
    {!isCompact && (
      <View style={styles.row}>
        <AppIcon name="shield" size={35} color="iconSecondary" />
        <AppText size="small" weight={600} style={styles.text}>
          {translate(`${page}_SAFE_GAMBLING.SAFER_GAMBLING_ADDICTIVE`)}
        </AppText>
      </View>
    )}
    {!isCompact && <Licence />}
  </View>
);

/**
 * A component of its own, so that the hook runs only where the logo may appear: a compact notice
 * doesn't subscribe to the lite mode.
 */
function Licence() {
  const isLiteMode = useController(LiteModeController, ({ isLiteMode }) => isLiteMode);
  return isLiteMode ? null : <RegulatorLogo />;
}

/**
 * The text next to the shield takes the rest of the row's width, so that long translations wrap
 * instead of running out of it.
 */
const styles = StyleSheet.create({
  column: { gap: 12, marginTop: 8, marginHorizontal: 8 },
  row: { flexDirection: "row", alignItems: "center", gap: 8 },
  text: { flex: 1 },
});
