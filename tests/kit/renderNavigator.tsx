/*
 * Renders a real native stack whose two screens, "page" and "sheet", draw nothing, and binds it to
 * the shared `navigator` ref, so that code navigating through that ref acts on this stack.
 * `onNavigatorChange` runs when the container is ready and again after each state change.
 */
import { NavigationContainer } from "@react-navigation/native";
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { render } from "@testing-library/react";
import { navigator, onNavigatorChange, type RouteList } from "@/core/navigation/openPage";
import type { PageName } from "@/core/navigation/pages";

const Stack = createNativeStackNavigator<RouteList>();

/** The app's navigator with empty pages and sheets, for tests of what opens and closes them. */
export const renderNavigator = (firstPage: PageName) =>
  render(
    <NavigationContainer
      ref={navigator}
      onReady={onNavigatorChange}
      onStateChange={onNavigatorChange}
    >
      <Stack.Navigator>
        <Stack.Screen name="page" initialParams={{ name: firstPage }}>
          {() => null}
        </Stack.Screen>
        <Stack.Screen name="sheet">{() => null}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
