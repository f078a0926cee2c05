/*
 * A round button that hands the `ThemeController` the first available theme whose code differs
 * from the current one. Its icon stands for the theme in use, while its label names the kind of
 * theme that a tap leads to.
 */
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { themeByCode } from "@/core/theme/allThemes";
import { ThemeController } from "@/core/theme/ThemeController";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomTapArea } from "../buttons/CustomTapArea";
import { AppIcon } from "../pictures/AppIcon";

/** Switches to the brand's other theme; renders nothing if there is only one. */
export function ThemeSwitch() {
  const colors = useAppTheme();
  const code = useController(ThemeController, (controller) => controller.themeCode);
  const themes = useController(ThemeController);
  // Undefined if no theme has another code. With themes A, B and C, a tap leads from A to B and
  // the next one back to A, so C would never be offered.
  const next = [...themes.availableThemes].find((theme) => theme.code !== code);
  if (!next) return null;
  return (
    <CustomTapArea
      label={translate(next.isLight ? "THEME_SWITCH.TO_LIGHT" : "THEME_SWITCH.TO_DARK")}
      hitSlop={2}
      onTap={() => themes.onThemeSelected(next)}
    >
      <View style={[styles.circle, { backgroundColor: colors.surfaceVariant }]}>
        <AppIcon name={themeByCode(code)?.isLight ? "sun" : "moon"} size={20} />
      </View>
    </CustomTapArea>
  );
}

const styles = StyleSheet.create({
  circle: {
    width: 40,
    height: 40,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 20,
  },
});
