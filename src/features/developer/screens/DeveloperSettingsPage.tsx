/*
 * Shows the developer tools as rows: one opens the network log, one switches between translated
 * texts and their names, one shares the startup log. The page keeps no state of its own: the
 * switch reads `translationsEnabled()`, and a tap goes through `LanguageSystem`. It is on while
 * translations are off, hence the negation.
 */
import { ScrollView, StyleSheet, View } from "react-native";
import { shareStartupLog } from "@/core/diagnostics/shareStartupLog";
import { LanguageSystem } from "@/core/localization/LanguageSystem";
import { translate, translationsEnabled } from "@/core/localization/translate";
import { closeDrawerAndPopToRoot } from "@/core/navigation/closeDrawerAndPopToRoot";
import { openPage } from "@/core/navigation/openPage";
import { useController } from "@/core/state/useController";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { LinkRow } from "@/ui_kit/rows/LinkRow";
import { SwitchRow } from "@/ui_kit/rows/SwitchRow";

/** Tools with which testers find out what goes wrong. */
export function DeveloperSettingsPage() {
  const language = useController(LanguageSystem);
  // Takes no value from the switch: the language system decides which state comes next. The toggle
  // runs first, then the player is taken back to the root.
  const toggleNames = () => {
    language.toggleLocalizationDebug();
    closeDrawerAndPopToRoot();
  };
  return (
    <View style={styles.page}>
      <MainAppBar title={translate("DEVELOPER.TITLE")} />
      <ScrollView>
        <LinkRow
          icon="transfer"
          title={translate("DEVELOPER.NETWORK_LOG")}
          onTap={() => openPage("NetworkDebugPage")}
        />
        <View testID="ListButtonLeftMenu.switcher_Localization debug">
          <SwitchRow
            icon="globe"
            title={translate("DEVELOPER.TEXT_NAMES")}
            isOn={!translationsEnabled()}
            onChanged={toggleNames}
          />
        </View>
        <LinkRow icon="share" title={translate("DEVELOPER.SHARE_LOG")} onTap={shareStartupLog} />
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
