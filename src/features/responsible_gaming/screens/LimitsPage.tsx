/*
 * Shows the limit tabs that the site settings enable. `Tabs` keeps a list of opened tabs whose
 * last entry is the one in view. The others in it stay mounted, but hidden and paused, and a tap
 * moves a tab to the end.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { PlayersOnly } from "@/features/auth/components/PlayersOnly";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { PausedWhenHidden } from "@/page_frame/PausedWhenHidden";
import { HairlineDivider } from "@/ui_kit/rows/HairlineDivider";
import { TextTabs } from "@/ui_kit/tabs/TextTabs";
import { limitsSettings } from "../limits/limitRules";
import { limitTabs } from "./limitTabs";

/** All limits that players can set for themselves. */
export const LimitsPage = () => (
  <View style={styles.page}>
    <MainAppBar title={translate("USER.USER_PAGE.DEPOSIT_LIMITS.TITLE")} />
    <PlayersOnly>
      <Tabs />
    </PlayersOnly>
  </View>
);

/** Each tab that was opened stays as it was left. */
function Tabs() {
  const settings = limitsSettings();
  const tabs = limitTabs.filter(({ name }) => settings[name].enabled);
  // `slice` gives an empty list where no tab is enabled; `[tabs[0]]` would hold undefined.
  const [opened, setOpened] = useState(() => tabs.slice(0, 1));
  // Settings are read at each render, so an opened tab may be gone; the first enabled one then
  // takes its place.
  const current = tabs.find((tab) => tab === opened.at(-1)) ?? tabs[0];
  const open = (index: number) => {
    const tapped = tabs[index];
    // Opening A, B and A again gives [B, A], so no tab is listed twice.
    if (tapped) setOpened((before) => [...before.filter((tab) => tab !== tapped), tapped]);
  };
  return (
    <>
      {tabs.length > 1 && (
        <View>
          <TextTabs
            tabs={tabs.map(({ name, title }) => ({ key: name, label: translate(title) }))}
            selectedIndex={current ? tabs.indexOf(current) : 0}
            onSelected={open}
          />
          <HairlineDivider />
        </View>
      )}
      {tabs
        .filter((tab) => tab === current || opened.includes(tab))
        .map((tab) => (
          <View key={tab.name} style={tab === current ? styles.page : styles.hidden}>
            <PausedWhenHidden isSeen={tab === current}>
              <tab.Content />
            </PausedWhenHidden>
          </View>
        ))}
    </>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 }, hidden: { display: "none" } });
