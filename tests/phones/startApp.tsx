import { expect, jest } from "@jest/globals";
import { fireEvent, render, screen, waitFor } from "@testing-library/react-native/pure";
import type { ComponentType } from "react";
import { AppRegistry } from "react-native";
// Imports the whole app ahead of the tests. Without a cache, that takes longer than a test's timeout.
import "@/app/App";
import { navigator, type RouteParams } from "@/core/navigation/openPage";
import { World } from "../../sandbox/World";
import { connectPhone } from "./network";

/** Returns the name of the focused page. */
export function shownPage() {
  const route = navigator.isReady() ? navigator.getCurrentRoute() : undefined;
  return (route?.params as RouteParams | undefined)?.name;
}

/** Starts the whole app against a sandbox, up to its main pages. */
export async function startApp(world = new World()): Promise<World> {
  connectPhone(world);
  world.start();
  const registration = jest.spyOn(AppRegistry, "registerComponent");
  await import("@/app/index");
  const [, findApp] = registration.mock.calls.at(-1)!;
  const App = findApp() as ComponentType;
  await render(<App />);
  await waitFor(() => expect(shownPage()).toBe("MainNavigationPage"));
  return world;
}

/** Answers an alert. It ignores taps until it could have been read, so this retries. */
export async function answerAlert(answer: string) {
  await screen.findByText(answer);
  await waitFor(async () => {
    const button = screen.queryByText(answer);
    if (button) await fireEvent.press(button);
    expect(screen.queryByText(answer)).toBeNull();
  });
}
