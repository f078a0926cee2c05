/*
 * Shows the league site in a guarded frame, with one tab per league, and keeps it informed about
 * the player. Settings go out when the frame has loaded and again when the site reports that it's
 * ready; a login that comes later is sent by itself. Data flows through tell, which addresses the
 * messages to the site's own origin. A logout closes the page.
 */
import { useContext, useEffect, useEffectEvent, useState } from "react";
import { StyleSheet, View } from "react-native";
import { SafeAreaInsetsContext } from "react-native-safe-area-context";
import type { JsonObject } from "@/core/backend/protocol";
import { languageCodeFor } from "@/core/localization/languageCodeFor";
import type { PageProps } from "@/core/navigation/PageProps";
import { currentAuthToken } from "@/core/session/currentAuthToken";
import { useController } from "@/core/state/useController";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { BrowsingDataController } from "@/features/auth/BrowsingDataController";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { AppBarAccountArea } from "@/features/balance/components/AppBarAccountArea";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { WebPageSkeleton } from "@/ui_kit/skeletons/accountSkeletons";
import { TextTabs } from "@/ui_kit/tabs/TextTabs";
import { GuardedSiteFrame } from "../components/GuardedSiteFrame";
import { useFrameHost } from "../components/useFrameHost";
import {
  buildLeagueCentreConfig,
  buildRestoreLogin,
  leagueCentreUrl,
  leagues,
} from "../content/leagueCentre";
import { handleGameFrameNavigation } from "../frame_links/handleGameFrameNavigation";

/**
 * Tells the app that the site is ready for its settings. The site posts the message to its own window;
 * messages from inner frames are ignored.
 */
const hearReady = `
addEventListener("message", ({ source, data }) => {
  if (source === window && data?.action === "appReady") callApp("handleAppReady");
});`;

/** A third-party site about a competition: table, games, and the player's predictions. */
export function LeagueCentrePage({ close }: PageProps<"LeagueCentrePage">) {
  const insets = useContext(SafeAreaInsetsContext);
  const { divider: borderColor } = useAppTheme();
  const [index, setIndex] = useState(0);
  // Kept for the life of the page, so that only a change of tab gives the frame a new address.
  const [language] = useState(() => languageCodeFor("short"));
  const host = useFrameHost("top_euro_2024_game", close);
  const url = leagueCentreUrl(leagues[index]?.key ?? 0, language);
  const tell = (...messages: readonly (JsonObject | undefined)[]) => {
    for (const message of messages) {
      if (message) host.ref.current?.post(message, new URL(url).origin);
    }
  };
  // Builds the settings anew on each call. A login that was missed while no frame was there can
  // thus still arrive with them.
  const introduce = () => tell(...buildLeagueCentreConfig());

  const session = useController(UserSessionController);
  const token = useController(UserSessionController, () => currentAuthToken());
  // The effect below depends on the token alone: a new tab doesn't send the login again, and an
  // empty token sends nothing.
  const tellLogin = useEffectEvent(() => tell(buildRestoreLogin()));
  useEffect(() => {
    if (token) tellLogin();
  }, [token]);
  // The last player's cookies must be deleted before the site loads for this one: while it's open, they
  // can't be.
  const hasForeignData = useController(
    BrowsingDataController,
    ({ hasOthersData }) => hasOthersData,
  );
  // Lets the subscription stay in place across renders and still call the latest close. What
  // follow returns serves as the effect's cleanup.
  const leave = useEffectEvent(() => close());
  useEffect(() => session.follow({ onLogout: () => leave() }), [session]);

  return (
    <>
      <MainAppBar actions={<AppBarAccountArea kind="casino" />} />
      <View style={[styles.leagues, { borderColor }]}>
        <TextTabs tabs={leagues} selectedIndex={index} onSelected={setIndex} />
      </View>
      {hasForeignData ? (
        <WebPageSkeleton />
      ) : (
        <GuardedSiteFrame
          url={url}
          host={host}
          policy={handleGameFrameNavigation}
          earlyScript={hearReady}
          onLoad={introduce}
          onMessage={(name) => name === "handleAppReady" && introduce()}
        />
      )}
      <View style={{ height: insets?.bottom }} />
    </>
  );
}

const styles = StyleSheet.create({ leagues: { borderBottomWidth: 1 } });
