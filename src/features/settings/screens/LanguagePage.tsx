/*
 * Lists the configured languages and hands a tapped one to UserSettingsController. There's no
 * confirm button: setLanguage is called straight from the tap. The row that starts as selected is
 * the current language.
 */
import { StyleSheet, View } from "react-native";
import { siteConfig } from "@/core/config/siteConfig";
import { currentLanguageKey } from "@/core/localization/currentLanguageKey";
import { languageName } from "@/core/localization/languageName";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { AppBarAccountArea } from "@/features/balance/components/AppBarAccountArea";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { SelectList } from "@/ui_kit/choices/SelectList";
import { useSelection } from "@/ui_kit/choices/useSelection";
import { NoticeBox } from "@/ui_kit/messages/NoticeBox";
import { UserSettingsController } from "../UserSettingsController";

/** The languages of the site. A tap changes the language of the whole app. */
export function LanguagePage() {
  // Used just to call setLanguage; the current language is read from currentLanguageKey instead.
  const settings = useController(UserSettingsController);
  // Looking the key up in the list, rather than passing it directly, means that a current language
  // the site doesn't offer gives undefined. No initial language is passed then, and no offered one
  // is wrongly taken for the current one.
  const selection = useSelection({
    items: siteConfig().options.languages,
    initial: siteConfig().options.languages.find((key) => key === currentLanguageKey()),
  });
  return (
    <View style={styles.page}>
      <MainAppBar
        title={translate("SETTINGS.LANGUAGE.TITLE")}
        actions={<AppBarAccountArea kind="sport" />}
      />
      <View style={styles.info}>
        <NoticeBox text={translate("SETTINGS.LANGUAGE.INFO")} />
      </View>
      <SelectList
        selection={selection}
        titleOf={languageName}
        // A change of language opens a new session, so a tap on the current one does nothing.
        onItemTap={(key) => !selection.isSelected(key) && settings.setLanguage(key)}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 }, info: { padding: 8 } });
