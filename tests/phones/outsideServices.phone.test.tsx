/*
 * Runs the app in a sandbox world with the analytics, crash, push and attribution libraries
 * mocked, and checks what they were told from the calls that the mocks recorded. `told` joins
 * these calls into one text, which the last step searches for the login token and the player's
 * personal data. That step has to stay last, since only then have the start, the login, the new
 * token and the error all left their calls.
 */
import { expect, jest, test } from "@jest/globals";
import * as analytics from "@react-native-firebase/analytics";
import * as crashlytics from "@react-native-firebase/crashlytics";
import * as messaging from "@react-native-firebase/messaging";
import * as snowplow from "@snowplow/react-native-tracker";
import { fireEvent, screen, waitFor } from "@testing-library/react-native/pure";
import { getItemAsync } from "expo-secure-store";
import { Platform } from "react-native";
import { buildSettings } from "@/core/config/buildSettings";
import { preferenceStore } from "@/core/platform/preferenceStore";
import { World } from "../../sandbox/World";
import { answerAlert, startApp } from "./startApp";

const appsFlyer: Record<string, jest.Mock> = require("react-native-appsflyer").default;

/** Everything that was sent to third parties. */
const told = () =>
  JSON.stringify(
    [analytics, crashlytics, messaging, snowplow, appsFlyer]
      .flatMap((library) => Object.values(library))
      .flatMap((part) => (jest.isMockFunction(part) ? part.mock.calls : [])),
  );

/**
 * Unusual values, so that finding one in the recorded calls is no coincidence.
 */
const person = { first_name: "Annabel", last_name: "Quist", email: "annabel@quist.example" };

/** A player in the EU, who has refused to have their visits attributed to campaigns. */
function prepareWorld() {
  const world = new World();
  world.players.get("demo")!.change(person);
  world.route("GET", "/geo", () => ({ countryCode: "DE" }));
  // Sends the country lookup to the route above, which answers with a country in the EU.
  jest.replaceProperty(buildSettings, "geoLookupUrl", "http://sandbox/geo");
  preferenceStore.set("GDPR_CONSENT", "false");
  world.settings.site.change({
    platforms: { ios: { app_store_id: 123 } },
    analitics: {
      appsflyer: { enabled: true, key: "key" },
      snowplow: { enabled: true, prod_url: { android: "collector", ios: "collector" } },
    },
  });
  return world;
}

test("third parties are told of a start, a login, a new token and an error, but never who it was", async () => {
  const world = prepareWorld();
  const tokens: unknown[] = [];
  // Collects each token that the app stores. `push` returns the new length, so the first answer
  // has 1 as its details and the second has 2.
  world.command("store_fcm_token", ({ fcm_token }) => ({ details: tokens.push(fcm_token) }));

  await startApp(world);
  await waitFor(() => expect(appsFlyer.startSdk).toHaveBeenCalled());
  // The site's settings hold the app id as the number 123, while the library gets it as text.
  const account = { devKey: "key", appId: "123", manualStart: true };
  expect(appsFlyer.initSdk).toHaveBeenCalledWith(expect.objectContaining(account));
  // The country makes the first flag true, and the stored refusal makes the other three false.
  expect(appsFlyer.setConsentData).toHaveBeenCalledWith({ given: [true, false, false, false] });
  // Jest numbers the calls of all mocks in one sequence, so the smaller number is the earlier
  // call: the consent must be set before the library starts. The zeros only satisfy the types, as
  // both calls have been checked above.
  const [consent = 0, start = 0] = [appsFlyer.setConsentData, appsFlyer.startSdk].map(
    (call) => call?.mock.invocationCallOrder[0],
  );
  expect(consent).toBeLessThan(start);
  expect(crashlytics.setCrashlyticsCollectionEnabled).toHaveBeenCalledWith("crashlytics", true);
  await waitFor(() => expect(told()).toContain("app_open"));

  await answerAlert("I agree");
  await fireEvent.press(await screen.findByText("Log in"));
  await fireEvent.changeText(await screen.findByLabelText("Email or username"), "demo");
  await fireEvent.changeText(await screen.findByLabelText("Password"), "demo");
  await fireEvent.press(screen.getAllByText("Log in").at(-1)!);
  await waitFor(() => expect(tokens).toEqual(["push-token"]));
  const login = expect.objectContaining({ user_id: expect.any(String) });
  await waitFor(() => expect(analytics.logEvent).toHaveBeenCalledWith("analytics", "login", login));
  await waitFor(() => expect(appsFlyer.logEvent).toHaveBeenCalledWith("login", login));

  // The mock never calls its listeners, so the test does it in the library's place, for each one
  // registered so far.
  for (const [, refresh] of jest.mocked(messaging.onTokenRefresh).mock.calls) refresh("new-token");
  await waitFor(() => expect(tokens).toEqual(["push-token", "new-token"]));
  // On iOS the library gets the token of Apple's push service, which the refresh leaves as it was;
  // on Android it gets the refreshed one.
  const uninstallToken = Platform.OS === "ios" ? "a991e7" : "new-token";
  await waitFor(() =>
    expect(appsFlyer.updateServerUninstallToken?.mock.lastCall?.[0]).toBe(uninstallToken),
  );

  const error = new Error("Nobody caught it");
  jest.spyOn(console, "error").mockReturnValue();
  // Hands the error over as React Native does with an uncaught one. Throwing it here would only
  // fail the test.
  ErrorUtils.getGlobalHandler()(error);
  await waitFor(() => expect(crashlytics.recordError).toHaveBeenCalledWith("crashlytics", error));

  // Without a stored token the test ends here, since the search below needs a real one.
  const token = (await getItemAsync("user_token")) ?? "";
  expect(token).not.toBe("");
  for (const secret of [token, ...Object.values(person)]) expect(told()).not.toContain(secret);
});
