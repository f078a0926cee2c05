import { DarkTheme, NavigationContainer } from "@react-navigation/native";
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { closeRoute } from "@/core/navigation/closePage";
import {
  navigator,
  onNavigatorChange,
  onNavigatorReady,
  type RouteList,
} from "@/core/navigation/openPage";
import type { PageName } from "@/core/navigation/pages";
import { browserHistory } from "@/core/platform/browserHistory";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { PageHost, RoutesProvider } from "@/shell/PageHost";
import { SheetFrame } from "@/shell/SheetFrame";
import { routes } from "./routes";

const Stack = createNativeStackNavigator<RouteList>();

const sheetOptions = { presentation: "transparentModal", animation: "none" } as const;

/** The stack of open pages. Two routes carry them all: each names its page. */
export function RootNavigator({ firstPage }: { readonly firstPage: PageName }) {
  const { pageBackground } = useAppTheme();
  const theme = { ...DarkTheme, colors: { ...DarkTheme.colors, background: pageBackground } };
  return (
    <NavigationContainer
      ref={navigator}
      theme={theme}
      documentTitle={{ enabled: false }}
      linking={browserHistory}
      onReady={onNavigatorReady}
      onStateChange={onNavigatorChange}
    >
      <RoutesProvider value={routes}>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name="page" initialParams={{ name: firstPage }}>
            {({ route }) => (
              <PageHost kind="page" params={route.params} goBack={() => closeRoute(route.key)} />
            )}
          </Stack.Screen>
          <Stack.Screen name="sheet" options={sheetOptions}>
            {({ route }) => (
              <SheetFrame
                isShort={route.params.name === "SelectPage"}
                onClosed={() => closeRoute(route.key)}
              >
                {(close) => <PageHost kind="sheet" params={route.params} goBack={close} />}
              </SheetFrame>
            )}
          </Stack.Screen>
        </Stack.Navigator>
      </RoutesProvider>
    </NavigationContainer>
  );
}
