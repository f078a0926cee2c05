/*
 * Shows the casino's lobbies below one app bar, with a switch between them when there are two and
 * real money gaming is enabled. The chosen index lives in `navigationValues`, so the switch and
 * other code that sets it take the same path. A lobby is mounted when first shown and then kept in
 * a `KeepAliveView`, hidden while the other one is in front.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { buildSettings } from "@/core/config/buildSettings";
import { siteConfig } from "@/core/config/siteConfig";
import { translate } from "@/core/localization/translate";
import { navigationValues } from "@/core/navigation/navigationValues";
import type { CasinoLobby } from "@/core/navigation/pages";
import { useNotifier } from "@/core/state/useNotifier";
import { AppBarAccountArea } from "@/features/balance/components/AppBarAccountArea";
import { MainAppBarFavoriteButton } from "@/features/stars/components/MainAppBarFavoriteButton";
import { AppBarBottomSegmentedControl } from "@/page_frame/app_bar/AppBarBottomSegmentedControl";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { MainAppBarSearchButton } from "@/page_frame/app_bar/MainAppBarSearchButton";
import { KeepAliveView } from "@/page_frame/KeepAliveView";
import { DeferredMount } from "@/ui_kit/lists/DeferredMount";
import { CasinoLobbyView } from "../lobby/components/CasinoLobbyView";

/**
 * Translation keys, not texts: they are translated during rendering.
 */
const titles = { slots: "CASINO.TABS.SLOTS", live: "CASINO.TABS.LIVE_CASINO" };

/** Mounts after the app bar, which shows that the tap worked. */
const viewOf = (lobby: CasinoLobby) => (
  <DeferredMount>
    <CasinoLobbyView lobby={lobby} />
  </DeferredMount>
);

/**
 * Created once for the module. React gets the identical element on each render of the page and can
 * skip the lobby below it.
 */
const views = { slots: viewOf("slots"), live: viewOf("live") };

/** Slots and live casino, as two tabs. */
export function CasinoPage() {
  const { pages } = siteConfig().casino;
  // The order counts: `casinoIndex` is a position in this list. With slots switched off, live
  // casino moves from 1 to 0.
  const halves: readonly CasinoLobby[] = [
    ...(pages.slots ? ["slots" as const] : []),
    ...(pages.liveCasino ? ["live" as const] : []),
  ];
  const { index = 0 } = useNotifier(navigationValues, (values) => values.read("casinoIndex"));
  // An index beyond the list falls back to the first lobby: 1 on a site with live casino alone
  // still shows "live". With no lobby enabled, this is undefined and nothing is mounted.
  const shown = halves[index] ?? halves[0];
  const [visited, setVisited] = useState<readonly CasinoLobby[]>([]);
  // Setting state while rendering makes React render again at once, before the children. The
  // `includes` check ends this after one round; without it the page would render endlessly.
  if (shown && !visited.includes(shown)) setVisited([...visited, shown]);
  return (
    <View style={styles.page}>
      <MainAppBar
        titleControl={
          <>
            <MainAppBarFavoriteButton kind="casino" />
            <MainAppBarSearchButton section="casino" />
          </>
        }
        actions={<AppBarAccountArea kind="casino" />}
        bottom={
          halves.length > 1 && buildSettings.realMoneyGamingEnabled ? (
            <AppBarBottomSegmentedControl
              selectedIndex={Math.max(0, halves.indexOf(shown ?? "slots"))}
              titles={halves.map((half) => translate(titles[half]))}
              onChanged={(value) => navigationValues.setValue("casinoIndex", value)}
            />
          ) : undefined
        }
      />
      <View style={styles.page}>
        {visited.map((half) => (
          <KeepAliveView key={half} isShown={half === shown}>
            {views[half]}
          </KeepAliveView>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
