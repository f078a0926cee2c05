import {
  DarkTheme,
  NavigationContainer,
  useIsFocused,
  useNavigationState,
} from "@react-navigation/native";
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import type { ReactNode } from "react";
import { StyleSheet } from "react-native";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { closeRoute } from "@/core/navigation/closePage";
import { navigator, onNavigatorChange, type RouteList } from "@/core/navigation/openPage";
import type { PageName } from "@/core/navigation/pages";
import { browserHistory } from "@/core/platform/browserHistory";
import { coveredPage, pageOptions } from "@/core/platform/coveredPage";
import { useNotifier } from "@/core/state/useNotifier";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { PageHost, RoutesProvider } from "@/shell/PageHost";
import { SheetFrame } from "@/shell/SheetFrame";
import { CoverableView } from "@/ui_kit/frames/CoverableView";
import { routes } from "./routes";

const Stack = createNativeStackNavigator<RouteList>();

const sheetOptions = { presentation: "transparentModal", animation: "none" } as const;

interface Props {
  readonly firstPage: PageName;
  /** With another one, all pages are drawn anew, where the player left them. */
  readonly revision?: number;
}

/** The stack of open pages. Two routes carry them all: each names its page. */
export function RootNavigator({ firstPage, revision }: Props) {
  const { pageBackground } = useAppTheme();
  const theme = { ...DarkTheme, colors: { ...DarkTheme.colors, background: pageBackground } };
  return (
    <NavigationContainer
      ref={navigator}
      theme={theme}
      documentTitle={{ enabled: false }}
      linking={browserHistory}
      onReady={onNavigatorChange}
      onStateChange={onNavigatorChange}
    >
      <RoutesProvider value={routes}>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name="page" options={pageOptions} initialParams={{ name: firstPage }}>
            {({ route }) => (
              <RouteFrame key={revision} routeKey={route.key}>
                <PageHost kind="page" params={route.params} goBack={() => closeRoute(route.key)} />
              </RouteFrame>
            )}
          </Stack.Screen>
          <Stack.Screen name="sheet" options={sheetOptions}>
            {({ route }) => (
              <RouteFrame key={revision} routeKey={route.key}>
                <SheetFrame {...route.params.sheet} onClosed={() => closeRoute(route.key)}>
                  {(close) => <PageHost kind="sheet" params={route.params} goBack={close} />}
                </SheetFrame>
              </RouteFrame>
            )}
          </Stack.Screen>
        </Stack.Navigator>
      </RoutesProvider>
    </NavigationContainer>
  );
}

interface FrameProps {
  readonly routeKey: string;
  readonly children: ReactNode;
}

/** Nobody reaches a page through what lies over it: another page, a sheet or an alert. */
function RouteFrame({ routeKey, children }: FrameProps) {
  const isOnTop = useIsFocused();
  const isUnderPage = useNavigationState(
    ({ routes }) =>
      routes.findIndex(({ key }) => key === routeKey) <
      routes.findLastIndex(({ name }) => name === "page"),
  );
  const hasAlert = useNotifier(alertQueue, ({ alerts }) => alerts.length > 0);
  return (
    <CoverableView
      isCovered={!isOnTop || hasAlert}
      style={[styles.frame, isUnderPage && coveredPage]}
    >
      {children}
    </CoverableView>
  );
}

const styles = StyleSheet.create({ frame: { flex: 1 } });
