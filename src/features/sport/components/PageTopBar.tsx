/*
 * Draws a bar with a back button and, beside it, a title with an optional second line. It keeps no
 * state: the caller supplies the texts and decides what going back means.
 */
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { AppIcon } from "@/ui_kit/AppIcon";
import { AppText } from "@/ui_kit/AppText";
import { CustomTapArea } from "@/ui_kit/CustomTapArea";

interface Props {
  readonly title: string;
  /**
   * Missing and empty both leave the title alone. The check is turned into a boolean because React
   * Native can't render a bare empty string inside a `View`.
   */
  readonly subtitle?: string;
  /**
   * Called without the tap's arguments.
   */
  readonly onBack: () => void;
}

/** The way back, and where the player is. */
export function PageTopBar({ title, subtitle, onBack }: Props) {
  const { divider } = useAppTheme();
  return (
    <View style={[styles.bar, { borderColor: divider }]}>
      <CustomTapArea label={translate("SPORT.BACK")} onTap={() => onBack()} style={styles.back}>
        <AppIcon name="arrowBack" />
      </CustomTapArea>
      <View style={styles.titles}>
        <AppText weight={600} role="heading" numberOfLines={1} maxFontSizeMultiplier={1.2}>
          {title}
        </AppText>
        {Boolean(subtitle) && (
          <AppText size="small" color="textSecondary" numberOfLines={1} maxFontSizeMultiplier={1.2}>
            {subtitle}
          </AppText>
        )}
      </View>
    </View>
  );
}

/**
 * The bar's height is fixed, which is why the texts stay on one line and grow by at most 1.2 with
 * the system's font size.
 */
const styles = StyleSheet.create({
  bar: { height: 48, flexDirection: "row", alignItems: "center", borderBottomWidth: 1 },
  back: { width: 44, height: 44, alignItems: "center", justifyContent: "center" },
  titles: { flex: 1, paddingEnd: 16 },
});
