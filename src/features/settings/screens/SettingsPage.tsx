/*
 * Lists the settings in two sections, each row with its current value and a tap that opens the
 * page for changing it. Nothing is changed here: the values come from the controllers that those
 * pages write to, so the rows follow a change made there. Some rows depend on the configuration,
 * others on whether there's a player.
 */
import type { ComponentProps } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { siteConfig } from "@/core/config/siteConfig";
import { appendCurrencySymbol } from "@/core/formats/appendCurrencySymbol";
import { formatExactly } from "@/core/formats/formatExactly";
import { oddsFormatOptions } from "@/core/formats/oddsFormatOptions";
import { currentLanguageKey } from "@/core/localization/currentLanguageKey";
import { languageName } from "@/core/localization/languageName";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import { useController } from "@/core/state/useController";
import { ThemeController } from "@/core/theme/ThemeController";
import { useIsLoggedInOrExpected } from "@/features/auth/components/useIsLoggedInOrExpected";
import { AppBarAccountArea } from "@/features/balance/components/AppBarAccountArea";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { LinkRow } from "@/ui_kit/rows/LinkRow";
import { SectionHeader } from "@/ui_kit/rows/SectionHeader";
import {
  cashOutChangeOptions,
  findOption,
  oddsChangeOptions,
  type SettingsOption,
} from "../changeOptions";
import { PredefinedStakesController } from "../stakes/PredefinedStakesController";
import { themeName } from "../themeName";
import { UserSettingsController } from "../UserSettingsController";
import { useAreNotificationsAllowed } from "../useAreNotificationsAllowed";

/**
 * A stored code that no longer exists gets the name of the first option, the same one that
 * OptionsPage would preselect.
 */
const nameOf = (options: readonly SettingsOption[], code: number) =>
  translate(findOption(options, code).name);

/** The list of all settings, with their current values. */
export function SettingsPage() {
  return (
    <View style={styles.page}>
      <MainAppBar
        title={translate("SETTINGS.TITLE")}
        actions={<AppBarAccountArea kind="sport" />}
      />
      <ScrollView>
        <SectionHeader title={translate("SETTINGS.THIS_APP")} />
        <AppRows />
        <SectionHeader title={translate("SETTINGS.BETTING")} />
        <BettingRows />
      </ScrollView>
    </View>
  );
}

/**
 * The testID comes after the spread, so it replaces one passed in the props. It's built from the
 * translated title and changes with the language.
 */
const SettingsRow = (props: ComponentProps<typeof LinkRow>) => (
  <LinkRow {...props} testID={`SettingsMenuRow_buildTitle_Text_${props.title}`} />
);

/**
 * The language and theme rows appear only if there's something to choose: with a single language
 * or theme, the row is left out.
 */
function AppRows() {
  const themes = useController(ThemeController);
  const themeCode = useController(ThemeController, (themes) => themes.themeCode);
  // Undefined until the permission is known; the row then has an empty value rather than a wrong
  // "off".
  const isAllowed = useAreNotificationsAllowed();
  return (
    <>
      <SettingsRow
        icon="bell"
        title={translate("SETTINGS.NOTIFICATIONS.TITLE")}
        value={isAllowed === undefined ? "" : translate(isAllowed ? "SETTINGS.ON" : "SETTINGS.OFF")}
        onTap={() => openPage("AppNotificationsPage")}
      />
      {siteConfig().options.languages.length > 1 && (
        <SettingsRow
          icon="globe"
          title={translate("SETTINGS.LANGUAGE.TITLE")}
          value={languageName(currentLanguageKey())}
          onTap={() => openPage("LanguagePage")}
        />
      )}
      {themes.availableThemes.size > 1 && (
        <SettingsRow
          icon="moon"
          title={translate("SETTINGS.THEME.TITLE")}
          value={themeName(themeCode)}
          onTap={() => openPage("ThemePage")}
        />
      )}
    </>
  );
}

/**
 * Guests see the odds format alone. The other three rows need a player, and are in two blocks so
 * that the odds format keeps its place between them.
 */
function BettingRows() {
  const isPlayer = useIsLoggedInOrExpected();
  // Called for guests as well, although they don't see the result: React needs the same hooks in
  // the same order at each render, so this can't move inside the isPlayer condition.
  const usualStakes = useUsualStakes();
  const { oddsMode, cashOutMode, oddsFormat } = useController(
    UserSettingsController,
    ({ settings }) => settings,
  );
  return (
    <>
      {isPlayer && (
        <>
          <SettingsRow
            icon="receipt"
            title={translate("SETTINGS.BETSLIP_SETTINGS.TITLE")}
            value={usualStakes}
            onTap={() => openPage("CouponSettingsPage")}
          />
          <SettingsRow
            icon="stopwatch"
            title={translate("SETTINGS.CASHOUT_CHANGES.TITLE")}
            value={nameOf(cashOutChangeOptions, cashOutMode)}
            onTap={() => openPage("CashoutChangesSettingsPage")}
          />
        </>
      )}
      <SettingsRow
        icon="percent"
        title={translate("SETTINGS.ODDS_FORMAT.TITLE")}
        value={nameOf(oddsFormatOptions, oddsFormat)}
        onTap={() => openPage("OddsFormatSettingsPage")}
      />
      {isPlayer && (
        <SettingsRow
          icon="boost"
          title={translate("SETTINGS.DUD_ACCEPTED.TITLE")}
          value={nameOf(oddsChangeOptions, oddsMode)}
          onTap={() => openPage("OddsChangesSettingsPage")}
        />
      )}
    </>
  );
}

/** The stakes in one line; empty until their currency is known, or if there are none. */
function useUsualStakes(): string {
  // These are the controller's live amounts, which hold the typed texts while they're being
  // edited.
  const amounts = useController(PredefinedStakesController, ({ amounts }) => amounts);
  const currency = useController(PredefinedStakesController, ({ currency }) => currency);
  // An amount without a formatted text becomes an empty array, which flatMap drops. Texts of "5",
  // "" and "20" thus give "5, 20" and not "5, , 20".
  const stakes = Object.values(amounts).flatMap((stake) => formatExactly(stake, 0) || []);
  // The currency is "" while a login is being restored. The amounts can't be shown then, as it
  // isn't known which sign belongs to them.
  if (!currency || stakes.length === 0) return "";
  // The sign is added once, to the joined list and not to each stake. That list isn't a single
  // number, hence numericOnly: false.
  return appendCurrencySymbol(stakes.join(", "), { numericOnly: false });
}

const styles = StyleSheet.create({ page: { flex: 1 } });
