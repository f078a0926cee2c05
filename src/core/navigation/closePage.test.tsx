/*
 * Drives a real stack navigator through `openPage` and closes pages that others cover, then reads
 * the route names that are left.
 */
import { NavigationContainer } from "@react-navigation/native";
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { act, render } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { closeDrawerAndPopToRoot, setDrawerCloser } from "./closeDrawerAndPopToRoot";
import { closePage } from "./closePage";
import { navigator, onNavigatorChange, openPage, type RouteList } from "./openPage";

const Stack = createNativeStackNavigator<RouteList>();

/**
 * Pages open and close over time, so mocked time has to pass inside `act` before the stack is
 * read.
 */
const settle = () => act(() => vi.advanceTimersByTimeAsync(1000));
const pages = () =>
  navigator.getRootState()?.routes.map(({ params }) => (params as { name: string }).name);

test("a page closes wherever it lies, and the way back to the first closes all", async () => {
  const closeDrawer = vi.fn();
  setDrawerCloser(closeDrawer);
  render(
    <NavigationContainer ref={navigator} onStateChange={onNavigatorChange}>
      <Stack.Navigator>
        <Stack.Screen name="page" initialParams={{ name: "LivePage" }}>
          {() => null}
        </Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await settle();
  // `LoginPage` ends up below `GamePage`, so closing it takes a route out of the middle and
  // resolves `login` with undefined.
  const login = openPage("LoginPage");
  openPage("GamePage", { gameId: 1 });
  await settle();
  act(() => closePage("LoginPage"));
  await settle();
  expect([await login, pages()]).toEqual([undefined, ["LivePage", "GamePage"]]);

  // `closeRoutes` skips the first route, so this changes nothing.
  act(() => closePage("LivePage"));
  act(() => closeDrawerAndPopToRoot());
  await settle();
  expect(pages()).toEqual(["LivePage"]);
  expect(closeDrawer).toHaveBeenCalledOnce();
  // The closer is shared module state: without this, the drawer would still count as open.
  setDrawerCloser();
});
