/*
 * Checks how a player's feature flags reach the site's config, also when the flag service is slow.
 * `fetch` is replaced by a stub that collects requests in `requests` and leaves them open until a
 * test calls `answer`. `logIn` goes as far as the first of them: the login, then the profile,
 * whose country the rules of the flags depend on.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { FeatureFlagService } from "@/core/config/FeatureFlagService";
import { areFlagsLate } from "@/core/config/featureSwitch";
import { setSiteConfigJson, siteConfig } from "@/core/config/siteConfig";
import { loadFeatureFlags } from "@/core/platform/loadFeatureFlags";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePhone } from "~tests/FakePhone";
import { PlayerFlagsController } from "./PlayerFlagsController";
import { UserSessionController } from "./UserSessionController";

/** Requests to the flag service that have no answer yet. */
const requests: { readonly url: string; answer(): void }[] = [];

const offInKenya = { condition: { countryCode: "KE" }, force: false };
/**
 * `swipes` is on by default, but its rule forces it off for the country "KE", which is the
 * player's in `logIn`. `lite` has no rule and stays on, which shows that features are judged one
 * by one.
 */
const features = {
  swipes: { defaultValue: true, rules: [offInKenya] },
  lite: { defaultValue: true },
};

let end: () => void;

// GrowthBook keeps the `fetch` that it finds when it's loaded.
vi.stubGlobal("fetch", (url: string) => {
  const send = (resolve: (answer: Response) => void) =>
    requests.push({ url, answer: () => resolve(Response.json({ status: 200, features })) });
  return new Promise(send);
});

beforeEach(() => {
  requests.length = 0;
});

afterEach(() => end());

async function logIn(key: string) {
  setSiteConfigJson({
    analitics: { growthbook: { enabled: true, key, host_url: "https://flags.test" } },
    features: {
      tinder: { enabled: true, growthbook_key: "swipes" },
      lite_mode: { enabled: true, growthbook_key: "lite" },
    },
  });
  const backend = new FakeBackend();
  const { preferences, secureStore } = new FakePhone();
  const flags = new FeatureFlagService(loadFeatureFlags);
  const session = new UserSessionController(backend, preferences, secureStore);
  const playerFlags = new PlayerFlagsController(session, flags);
  for (const controller of [session, playerFlags]) controller.start();
  end = () => {
    for (const controller of [session, playerFlags]) controller.dispose();
  };
  await vi.advanceTimersByTimeAsync(0);
  session.loginWithCredentials("ann", "secret");
  backend.answer("LOGIN", { auth_token: "token", user_id: 7 });
  const profile = { 7: { id: 7, country_code: "KE" } };
  backend.answer("GETUSERINFO", { subid: "1", data: { profile } });
  // The request follows the profile's answer only after some asynchronous steps, so it has to be
  // waited for.
  await vi.waitFor(() => expect(requests).toHaveLength(1));
}

test("a player's flags turn features off once their profile is there", async () => {
  await logIn("abc");
  requests[0]?.answer();
  await vi.waitFor(() => expect(siteConfig().features.tinder).toBe(false));
  expect(siteConfig().features.liteMode).toBe(true);
  expect(requests[0]?.url).toBe("https://flags.test/api/features/abc");
});

test("flags that don't come are asked for again, and a late answer counts", async () => {
  // GrowthBook caches features by host and key, so with the key of the test above it might not
  // need a request.
  await logIn("late");
  for (const [index, pause] of [30_000, 60_000].entries()) {
    // Tests each pause from both sides. After 29 seconds there is still one request, after 30
    // there are two; the third comes 60 seconds later, not 59.
    await vi.advanceTimersByTimeAsync(pause - 1000);
    expect(requests).toHaveLength(index + 1);
    await vi.advanceTimersByTimeAsync(1000);
    await vi.waitFor(() => expect(requests).toHaveLength(index + 2));
  }
  // Answers the oldest request, although two newer ones are open. It still counts, and an hour
  // later nothing more has been asked for.
  requests[0]?.answer();
  await vi.waitFor(() => expect(siteConfig().features.tinder).toBe(false));
  expect(areFlagsLate()).toBe(true);
  await vi.advanceTimersByTimeAsync(3_600_000);
  expect(requests).toHaveLength(3);
});

test("once flags have come in time, later ones still end an open game", async () => {
  const flags = new FeatureFlagService(async () => () => false);
  // There is no session here, but `afterEach` calls `end` all the same, and would otherwise
  // dispose the controllers of the test before.
  end = () => flags.forget();
  await flags.start("", "", {});
  await vi.advanceTimersByTimeAsync(60_000);
  await flags.start("", "", { city: "Rome" });
  expect(areFlagsLate()).toBe(false);
});
