import { type ReactNode, useEffect, useState } from "react";
import { Animated, StyleSheet } from "react-native";
import { SafeAreaProvider, SafeAreaView } from "react-native-safe-area-context";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { translate } from "@/core/localization/translate";
import { appGate } from "@/core/navigation/appGate";
import { mainTabs } from "@/core/navigation/MainTabsService";
import { announce } from "@/core/platform/announce";
import { WindowOverlay } from "@/core/platform/WindowOverlay";
import { watchBackButton } from "@/core/platform/watchBackButton";
import type { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { after } from "@/core/time/timers";
import { ConnectivityWatcher } from "@/features/auth/ConnectivityWatcher";
import type { DrawingName } from "@/ui_kit/drawings/drawings";
import { CoverableView } from "@/ui_kit/frames/CoverableView";
import { Presence } from "@/ui_kit/motion/Presence";
import { EmptyStateView } from "@/ui_kit/states/EmptyStateView";

interface AppStatus {
  readonly drawing: DrawingName;
  readonly title: string;
  readonly text: string;
}

const offline: AppStatus = {
  drawing: "plug",
  title: "NETWORK_ERROR_PAGE.TITLE",
  text: "NETWORK_ERROR_PAGE.SUB_TITLE",
};

const reconnecting: AppStatus = {
  drawing: "cone",
  title: "SOCKET_RECONNECT.TITLE",
  text: "SOCKET_RECONNECT.SUB_TITLE",
};

/** In ms. A connection that is back by then needs no notice. */
const noticeDelay = 1000;

/**
 * In ms. Used while the app itself renews the session, such as for a new language: players only see the
 * notice if that takes longer.
 */
const renewalNoticeDelay = 6000;

interface Props {
  readonly socket: ChangeNotifier & {
    readonly isConnected: boolean;
    readonly isRenewing?: boolean;
  };
  readonly children: ReactNode;
}

/**
 * Covers the app while it has no session with the backend, whether or not the phone is online: nothing
 * on the pages is up to date then.
 */
export function ConnectionNotice({ socket, children }: Props) {
  const isOnline = useController(ConnectivityWatcher, (watcher) => watcher.isOnline);
  const isConnected = useNotifier(socket, (socket) => socket.isConnected);
  const isLocked = useNotifier(appGate, ({ isLocked }) => isLocked);
  const showsLastRun = useNotifier(mainTabs, ({ showsLastRun }) => showsLastRun);
  const [isLong, setLong] = useState(false);
  if (isConnected && isLong) setLong(false);
  const isRenewing = isOnline && socket.isRenewing;
  useEffect(() => {
    if (isConnected) return;
    return after(isRenewing ? renewalNoticeDelay : noticeDelay, () => setLong(true));
  }, [isConnected, isRenewing]);

  const status = isOnline ? reconnecting : offline;
  const isDue = isLong && !isConnected && !isLocked && !showsLastRun;
  // On iPhones, the latest overlay is on top: the notice would hide an alert that says why the app is
  // blocked.
  const hasAlert = useNotifier(alertQueue, ({ alerts }) => alerts.length > 0);
  const [isCovered, setCovered] = useState(false);
  if (isCovered ? !isDue : isDue && !hasAlert) setCovered(isDue);
  return (
    <>
      <CoverableView isCovered={isCovered} style={styles.page}>
        {children}
      </CoverableView>
      <Presence items={isCovered ? [status] : []}>
        {(status, presence, isLeaving) => (
          <AppStatusPage status={status} presence={presence} isLeaving={isLeaving} />
        )}
      </Presence>
    </>
  );
}

interface PageProps {
  readonly status: AppStatus;
  readonly presence: Animated.Value;
  readonly isLeaving: boolean;
}

const stay = () => undefined;

function AppStatusPage({ status, presence, isLeaving }: PageProps) {
  const { pageBackground: backgroundColor } = useAppTheme();
  const title = translate(status.title);
  useEffect(() => announce(title), [title]);
  // Ignores the back button, which would close the hidden page beneath.
  useEffect(() => (isLeaving ? undefined : watchBackButton(stay)), [isLeaving]);
  return (
    <WindowOverlay>
      <Animated.View
        accessibilityViewIsModal
        style={[
          StyleSheet.absoluteFill,
          { backgroundColor, opacity: presence },
          isLeaving && styles.leaving,
        ]}
        testID="AppStateDetector_AnimatedSwitcher"
      >
        <SafeAreaProvider>
          <SafeAreaView style={styles.page}>
            <EmptyStateView drawing={status.drawing} title={title} text={translate(status.text)} />
          </SafeAreaView>
        </SafeAreaProvider>
      </Animated.View>
    </WindowOverlay>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  leaving: { pointerEvents: "none" },
});
