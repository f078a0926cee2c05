/*
 * Lays out the menu's top row: the logo, then a language button if the site has more than one
 * language, then a theme switch if the site has that feature. The logo's wrapper also serves as
 * the title of the dialog that `DrawerFrame` opens.
 */
import { StyleSheet, View } from "react-native";
import { siteConfig } from "@/core/config/siteConfig";
import { currentLanguageKey } from "@/core/localization/currentLanguageKey";
import { languageName } from "@/core/localization/languageName";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { ThemeSwitch } from "@/ui_kit/choices/ThemeSwitch";
import { useDialogTitle } from "@/ui_kit/frames/dialogTitle";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { AppText } from "@/ui_kit/text/AppText";
import { SiteLogo } from "../SiteLogo";

/** The brand's logo, and the buttons for language and theme. */
export function DrawerTopRow() {
  const { options, features } = siteConfig();
  // The name serves as the button's text and as part of its test ID, so that ID changes with the
  // language.
  const language = languageName(currentLanguageKey());
  // The hook in the wrapper's props must run at each render, so it can't move into one of the
  // conditional parts. The label gives the dialog its name in words, where the logo is a picture.
  return (
    <View style={styles.row}>
      <View
        {...useDialogTitle()}
        role="heading"
        aria-label={translate("APP_BAR.MENU")}
        style={styles.logo}
      >
        <SiteLogo />
      </View>
      {options.languages.length > 1 && (
        <CustomTapArea
          onTap={() => openPage("LanguagePage")}
          testID={`LeftDrawerIncognitoRow_SETTINGS.LANGUAGE_${language}`}
          style={styles.language}
        >
          <AppText weight={500} color="textSecondary" numberOfLines={1} maxFontSizeMultiplier={1.2}>
            {language}
          </AppText>
          <AppIcon name="chevronDown" size={12} color="iconSecondary" />
        </CustomTapArea>
      )}
      {features.themesSwitcher && <ThemeSwitch />}
    </View>
  );
}

/**
 * The logo takes all the width that is left, which pushes the buttons to the far end.
 */
const styles = StyleSheet.create({
  row: { height: 56, flexDirection: "row", alignItems: "center", gap: 16, paddingHorizontal: 16 },
  logo: { flex: 1, alignItems: "flex-start" },
  language: { height: 44, flexDirection: "row", alignItems: "center", gap: 8 },
});
