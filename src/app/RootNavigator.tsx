import {
  DarkTheme,
  NavigationContainer,
  useIsFocused,
  useNavigationState,
} from "@react-navigation/native";
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { type ReactNode, useEffect, useLayoutEffect, useRef, useState } from "react";
import { StyleSheet } from "react-native";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { closeRoute } from "@/core/navigation/closePage";
import { loadedRoutes } from "@/core/navigation/loadedRoutes";
import {
  navigator,
  onNavigatorChange,
  type RouteList,
  type RouteParams,
} from "@/core/navigation/openPage";
import type { PageName } from "@/core/navigation/pages";
import {
  RouteVisibilityProvider,
  rootVisibility,
  ViewVisibility,
} from "@/core/navigation/ViewVisibility";
import { keepBrowserHistory } from "@/core/platform/browserHistory";
import { coveredPage, pageOptions } from "@/core/platform/coveredPage";
import { useNotifier } from "@/core/state/useNotifier";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { after } from "@/core/time/timers";
import { ComingPage } from "@/page_frame/ComingPage";
import { PageHost, RoutesProvider, usePage } from "@/page_frame/PageHost";
import { SheetFrame } from "@/shell/SheetFrame";
import { CoverableView } from "@/ui_kit/frames/CoverableView";
import { routes } from "./routes";

const Stack = createNativeStackNavigator<RouteList>();

const sheetOptions = { presentation: "transparentModal", animation: "none" } as const;

/**
 * In ms. A covered page counts as hidden after this time, when the opening animation above it is over.
 */
const hideDelay = 600;

/**
 * In ms. While a third-party SDK's screen closes, the pages beneath handle its result before they count
 * as visible.
 */
const vendorCloseDelay = 400;

interface Props {
  readonly firstPage: PageName;
  /** Revision of the texts. All pages remount when it changes; the stack stays as it is. */
  readonly revision?: number;
}

/**
 * The stack of open pages. The navigator has only two routes, "page" and "sheet": their params name the
 * page to render.
 */
export function RootNavigator({ firstPage, revision }: Props) {
  const { pageBackground } = useAppTheme();
  const theme = { ...DarkTheme, colors: { ...DarkTheme.colors, background: pageBackground } };
  useEffect(() => keepBrowserHistory(), []);
  return (
    <NavigationContainer
      ref={navigator}
      theme={theme}
      documentTitle={{ enabled: false }}
      onReady={onNavigatorChange}
      onStateChange={onNavigatorChange}
    >
      <RoutesProvider value={routes}>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name="page" options={pageOptions} initialParams={{ name: firstPage }}>
            {({ route }) => (
              <OpenRoute key={revision} route={route}>
                {(page) => (
                  <PageHost
                    kind="page"
                    params={route.params}
                    page={page}
                    goBack={() => closeRoute(route.key)}
                  />
                )}
              </OpenRoute>
            )}
          </Stack.Screen>
          <Stack.Screen name="sheet" options={sheetOptions}>
            {({ route }) => (
              <OpenRoute key={revision} route={route}>
                {(page) => (
                  <SheetFrame {...route.params.sheet} onClosed={() => closeRoute(route.key)}>
                    {(close) => (
                      <PageHost kind="sheet" params={route.params} page={page} goBack={close} />
                    )}
                  </SheetFrame>
                )}
              </OpenRoute>
            )}
          </Stack.Screen>
        </Stack.Navigator>
      </RoutesProvider>
    </NavigationContainer>
  );
}

interface RouteProps {
  readonly route: { readonly key: string; readonly params: RouteParams };
  readonly children: (page: ReturnType<typeof usePage>) => ReactNode;
}

/** Browsers download a page when it first opens. Until it has loaded, the page below stays visible. */
function OpenRoute({ route: { key, params }, children }: RouteProps) {
  const page = usePage(params.name);
  const isThere = page !== undefined;
  useLayoutEffect(() => (isThere ? loadedRoutes.add(key) : undefined), [isThere, key]);
  return <RouteFrame routeKey={key}>{isThere ? children(page) : <ComingPage />}</RouteFrame>;
}

interface FrameProps {
  readonly routeKey: string;
  readonly children: ReactNode;
}

/**
 * While another page, a sheet or an alert covers a page, neither touches nor screen readers reach it.
 */
function RouteFrame({ routeKey, children }: FrameProps) {
  const isOnTop = useIsFocused();
  const arrived = useNotifier(loadedRoutes, ({ keys }) => keys);
  const isUnderPage = useNavigationState(
    ({ routes }) =>
      routes.findIndex(({ key }) => key === routeKey) <
      routes.findLastIndex(({ key, name }) => name === "page" && arrived.includes(key)),
  );
  const hasAlert = useNotifier(alertQueue, ({ alerts }) => alerts.length > 0);
  const isUnderVendor = useNotifier(rootVisibility, ({ isShown }) => !isShown);
  const visibility = useRouteVisibility(
    isUnderPage ? "page" : isUnderVendor ? "vendor" : undefined,
  );
  return (
    <CoverableView
      isCovered={!isOnTop || hasAlert}
      style={[styles.frame, isUnderPage && coveredPage]}
    >
      <RouteVisibilityProvider value={visibility}>{children}</RouteVisibilityProvider>
    </CoverableView>
  );
}

function useRouteVisibility(cover: "page" | "vendor" | undefined): ViewVisibility {
  const [visibility] = useState(() => new ViewVisibility(true));
  const last = useRef(cover);
  useLayoutEffect(() => {
    const isLeft = !cover && last.current === "vendor";
    last.current = cover;
    const change = () => visibility.setShown(!cover);
    if (cover || isLeft) return after(cover ? hideDelay : vendorCloseDelay, change);
    change();
  }, [visibility, cover]);
  return visibility;
}

const styles = StyleSheet.create({ frame: { flex: 1 } });
