/*
 * Takes a restricted player through an identity check whose native module is mocked: the login
 * launches it, a failed result brings an alert that launches it again, and an approved one brings
 * back the pages. Each launch returns a promise that stays pending until the test calls its entry
 * in `ends`, so the test decides when and how a check finishes.
 */
import { expect, jest, test } from "@jest/globals";
import { fireEvent, screen, waitFor } from "@testing-library/react-native/pure";
import { NativeModules } from "react-native";
import { World } from "../../sandbox/World";
import { answerAlert, startApp } from "./startApp";

test("the vendor's check opens for a restricted player, and the pages come back once they pass", async () => {
  jest.spyOn(console, "log").mockReturnValue();
  const ends: ((result: object) => void)[] = [];
  const launch = jest.fn((..._given: unknown[]) => new Promise((resolve) => ends.push(resolve)));
  const [addListener, removeListeners] = [jest.fn(), jest.fn()];
  NativeModules.SNSMobileSDKModule = { addListener, removeListeners, launch, dismiss: jest.fn() };
  const world = new World();
  world.settings.site.change({ features: { unique_gaming_account: { enabled: true } } });
  await startApp(world);
  await answerAlert("I agree");
  await fireEvent.press(await screen.findByText("Log in"));
  await fireEvent.changeText(await screen.findByLabelText("Email or username"), "demo-restricted");
  await fireEvent.changeText(await screen.findByLabelText("Password"), "demo");
  await fireEvent.press(screen.getAllByText("Log in").at(-1)!);
  await waitFor(() => expect(launch).toHaveBeenCalledTimes(1));
  expect(screen.queryByText("Home")).toBeNull();

  ends[0]?.({ success: false, status: "Failed" });
  // An alert that has just appeared ignores taps at first.
  await waitFor(async () => {
    const button = screen.queryByText("Start the check");
    // The button may not be there yet, or may be gone after a tap that worked, so it is looked up
    // on each try.
    if (button) await fireEvent.press(button);
    expect(launch).toHaveBeenCalledTimes(2);
  });
  // The restriction goes before the result arrives. In the reverse order, the player would for a
  // moment have passed and still be restricted.
  world.players.get("demo-restricted")?.change({ is_client_restricted: false });
  ends[1]?.({ success: true, status: "Approved" });
  await screen.findByText("Home");
  expect(screen.queryByText("Start the check")).toBeNull();
});
