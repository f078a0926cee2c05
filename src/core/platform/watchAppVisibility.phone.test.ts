/*
 * Plays the phone's part: it catches the listeners that `watchAppVisibility` registers, sets the
 * state they read, and calls them by hand. `told` collects each report in order, so a repeated one
 * would show up.
 */
import { expect, jest, test } from "@jest/globals";
import { AppState, type AppStateStatus } from "react-native";
import { isAppVisible, watchAppVisibility } from "./watchAppVisibility";

const mockScreens = { hasLeft: false, addListener: jest.fn() };
// A getter, because the factory runs during the imports, before `mockScreens` has its value.
jest.mock("./thirdPartyScreens", () => ({
  get thirdPartyScreens() {
    return mockScreens;
  },
}));

test("a library's native screen doesn't hide the app; after leaving from there, it's visible once that has closed", () => {
  const told: boolean[] = [];
  Object.assign(AppState, { currentState: "active" });
  watchAppVisibility((isVisible) => told.push(isVisible));
  const [, look] = jest.mocked(AppState.addEventListener).mock.lastCall as [
    string,
    (state: AppStateStatus) => void,
  ];
  const [, leave] = mockScreens.addListener.mock.lastCall as [string, () => void];
  const move = (state: AppStateStatus, hasLeft: boolean) => {
    // Set before `look` runs, which reads `AppState.currentState` and ignores its argument.
    Object.assign(AppState, { currentState: state });
    mockScreens.hasLeft = hasLeft;
    look(state);
    return isAppVisible();
  };
  expect([move("background", false), told]).toEqual([true, [true]]);
  leave();
  // `leave` has already reported false, so this look adds nothing.
  expect([move("background", true), told]).toEqual([false, [true, false]]);
  expect([move("active", false), told]).toEqual([true, [true, false, true]]);
  // If the phone had suspended the app, "onLeave" only arrives when `hasLeft` is false again.
  leave();
  expect(told).toEqual([true, false, true, false]);
});
