/*
 * Starts the incognito controller with the quick actions mocked, takes the first action that it
 * registers and checks its icon: on iOS it must be the system symbol, on Android one of the icons
 * in the app's configuration.
 */
import { existsSync } from "node:fs";
import { expect, jest, test } from "@jest/globals";
import { setItems } from "expo-quick-actions";
import { Platform } from "react-native";
import { IncognitoController } from "@/page_frame/IncognitoController";
import config from "../../app.config";

jest.mock("expo-quick-actions", () => ({
  setItems: jest.fn(async () => {}),
  addListener: () => ({ remove() {} }),
}));

test("the action in the menu of the app's icon has a picture that the phone knows", () => {
  const incognito = new IncognitoController();
  incognito.start();
  incognito.dispose();
  const [action] = jest.mocked(setItems).mock.calls[0]?.[0] ?? [];
  const options = config.plugins
    .flat()
    .find((it) => typeof it === "object" && "androidIcons" in it);
  // An icon counts only if its image file exists, so a wrong path fails the test just as a wrong
  // name does.
  const icons = Object.entries(options?.androidIcons ?? {}).flatMap(
    ([name, { foregroundImage }]) => (existsSync(foregroundImage) ? [name] : []),
  );
  expect(Platform.OS === "ios" ? ["symbol:eye.slash"] : icons).toContain(action?.icon);
});
