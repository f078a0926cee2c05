import { afterEach, expect, test, vi } from "vitest";
import { FeatureFlagService } from "@/core/config/FeatureFlagService";
import { setSiteConfigJson, siteConfig } from "@/core/config/siteConfig";
import { loadFeatureFlags } from "@/core/platform/loadFeatureFlags";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePhone } from "~tests/FakePhone";
import { PlayerFlagsController } from "./PlayerFlagsController";
import { UserSessionController } from "./UserSessionController";

afterEach(() => vi.unstubAllGlobals());

test("a player's flags turn features off once their profile is there", async () => {
  const offInKenya = { condition: { countryCode: "KE" }, force: false };
  const features = {
    swipes: { defaultValue: true, rules: [offInKenya] },
    lite: { defaultValue: true },
  };
  const fetched = vi.fn(async (_url: string) => Response.json({ status: 200, features }));
  vi.stubGlobal("fetch", fetched);
  setSiteConfigJson({
    analitics: { growthbook: { enabled: true, key: "abc", host_url: "https://flags.test" } },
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
  await vi.advanceTimersByTimeAsync(0);
  session.loginWithCredentials("ann", "secret");
  backend.answer("LOGIN", { auth_token: "token", user_id: 7 });
  const profile = { 7: { id: 7, country_code: "KE" } };
  backend.answer("GETUSERINFO", { subid: "1", data: { profile } });

  await vi.waitFor(() => expect(siteConfig().features.tinder).toBe(false));
  expect(siteConfig().features.liteMode).toBe(true);
  expect(fetched.mock.calls[0]?.[0]).toBe("https://flags.test/api/features/abc");
  for (const controller of [session, playerFlags]) controller.dispose();
});
