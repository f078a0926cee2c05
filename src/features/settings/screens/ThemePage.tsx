/*
 * Shows the available themes as radio rows and passes a tapped one to ThemeController. The chosen
 * row follows the controller's themeCode, so there's no selection of its own to keep in step and
 * nothing to confirm.
 */
import { ScrollView, StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { ThemeController } from "@/core/theme/ThemeController";
import { AppBarAccountArea } from "@/features/balance/components/AppBarAccountArea";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { ChoiceRow } from "@/ui_kit/rows/ChoiceRow";
import { themeName } from "../themeName";

/** The themes of the brand. A tap changes the colours at once. */
export function ThemePage() {
  const themes = useController(ThemeController);
  // Themes are matched by code, both to mark the chosen row and to ignore a tap on it: choosing
  // the current theme again never reaches onThemeSelected.
  const current = useController(ThemeController, ({ themeCode }) => themeCode);
  return (
    <View style={styles.page}>
      <MainAppBar
        title={translate("SETTINGS.THEME.TITLE")}
        actions={<AppBarAccountArea kind="sport" />}
      />
      <ScrollView role="radiogroup">
        {[...themes.availableThemes].map((theme) => (
          <ChoiceRow
            key={theme.code}
            title={themeName(theme.code)}
            isChosen={theme.code === current}
            onChoose={() => theme.code !== current && themes.onThemeSelected(theme)}
          />
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
