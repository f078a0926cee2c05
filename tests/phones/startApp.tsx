import { expect, jest } from "@jest/globals";
import { fireEvent, render, screen, waitFor } from "@testing-library/react-native/pure";
import type { ComponentType } from "react";
import { AppRegistry } from "react-native";
// All code is read here. Where it's new, that takes longer than a test may.
import "@/app/App";
import { navigator, type RouteParams } from "@/core/navigation/openPage";
import { World } from "../../sandbox/World";
import { connectPhone } from "./network";

/** The name of the page on top. */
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

/** Answers an alert, which takes no tap before it could have been read. */
export async function answerAlert(answer: string) {
  await screen.findByText(answer);
  await waitFor(async () => {
    const button = screen.queryByText(answer);
    if (button) await fireEvent.press(button);
    expect(screen.queryByText(answer)).toBeNull();
  });
}
