/*
 * Checks how a raw JSON document becomes the typed site configuration, and how that configuration
 * is held and replaced. The tables give documents to `parseSiteConfig` and look at the result, or
 * at the key path in the error. Later tests work on the module's shared state, which nothing
 * resets between tests, so each test that reads `siteConfig()` sets its own document first.
 */
import { readdirSync } from "node:fs";
import { expect, test, vi } from "vitest";
import type { JsonObject } from "@/core/backend/protocol";
import { takeErrors } from "~tests/reportedErrors";
import { version } from "../../../package.json";
import { builtInConfig } from "./builtInConfig";
import { FeatureFlagService } from "./FeatureFlagService";
import {
  parseSiteConfig,
  setSiteConfig,
  setSiteConfigJson,
  siteConfig,
  siteConfigJson,
  withBaseHost,
} from "./siteConfig";

// Tests run as an Android phone.

const profile = (settings: JsonObject) => ({ options: { user_profile_settings: settings } });

// Each row has a title, a document and the part of the result that matters. In the row on
// languages, en_CA goes because its object doesn't enable it, and xx_XX goes although it is
// enabled. In the row on periods, the document has days before hours, but the result has 1 hour, 6
// hours, 1 day and then the endless period. An empty choice of months becomes amount 0 with
// exclusion type -1.
test.each<[string, JsonObject, object]>([
  [
    "an empty document has every default",
    {},
    {
      options: { mainTabs: ["top"], languages: ["en_US"], defaultLanguage: "en_US" },
      versions: { min: "0.0.0" },
      cms: { platform: 1 },
      jackpot: { enabled: false, jackpotBar: { id: 67 } },
      features: {
        liteMode: false,
        walletConnect: { version: "1" },
        mitId: { responseType: "code" },
      },
      support: { quillanChat: { enabled: false, darkMode: "auto" } },
    },
  ],
  [
    "null counts as missing, on the way to a value, too",
    { partner: { id: null }, corvex: { url: null }, cms: null },
    { partner: { id: 4 }, corvex: { url: "" }, cms: { platform: 1 } },
  ],
  [
    "each platform has its own value",
    {
      corvex: { url: { android: "ws://a", ios: "ws://i" } },
      cms: { url: { ios: "http://i" } },
      google: { android: { api_key: "a" } },
    },
    { corvex: { url: "ws://a" }, cms: { url: "" }, google: { apiKey: "a" } },
  ],
  [
    "tabs are found in any case and keep order and repeats; unknown ones go",
    { options: { main_tabs: ["LIVE", "livecasino", "bingo", "live"] } },
    { options: { mainTabs: ["live", "liveCasino", "live"] } },
  ],
  ["no tab at all is a choice", { options: { main_tabs: [] } }, { options: { mainTabs: [] } }],
  [
    "languages keep the document's order; one that the app doesn't speak goes",
    {
      options: {
        languages: {
          de_DE: { enabled: true },
          en_CA: {},
          xx_XX: { enabled: true },
          en_US: { enabled: true },
        },
        default_language: "de_DE",
      },
    },
    { options: { languages: ["de_DE", "en_US"], defaultLanguage: "de_DE" } },
  ],
  [
    "home sections come once; unknown ones go",
    { order: { top: ["cms_menu", "", "cms_menu", "Banners", "stories"] } },
    { order: { top: ["cmsMenu", "stories"] } },
  ],
  [
    "a switch inside a switch stands alone",
    { features: { statistics: { enabled: false, options: { left_menu: { enabled: true } } } } },
    { features: { statistics: { enabled: false, options: { leftMenu: true } } } },
  ],
  [
    "uploaded documents show unless switched off, invitations to subscribe, too",
    { features: { subscribe_notifications: { options: { betslip: { enabled: false } } } } },
    {
      options: { userProfileSettings: { documents: { tabs: { downloadedDocuments: true } } } },
      features: {
        subscribeNotifications: {
          options: { betslip: { enabled: false }, myDud: { enabled: true } },
        },
      },
    },
  ],
  [
    "periods are offered from short to long, the endless one last",
    profile({
      time_out: {
        values: { days: [1], hours: [1, 6], infinite: true, infinite_tr: "EVER", custom: 1 },
        values2: { months: [{ value: 6, exc_type: 2 }, {}], days: "none", infinite: {} },
      },
    }),
    {
      options: {
        userProfileSettings: {
          timeOut: {
            options: {
              periods: [
                { unit: "hours", amount: 1 },
                { unit: "hours", amount: 6 },
                { unit: "days", amount: 1 },
                { unit: "infinite", amount: 1, label: "EVER" },
              ],
              custom: false,
              choices: [
                { period: { unit: "months", amount: 6 }, exclusionType: 2 },
                { period: { unit: "months", amount: 0 }, exclusionType: -1 },
                { period: { unit: "infinite", amount: 0 }, exclusionType: -1 },
              ],
            },
          },
        },
      },
    },
  ],
  [
    "the betslip's tabs know their bet types, switched on or not",
    { betting_options: { coupon_tabs: { single_tab: { enabled: true } } } },
    {
      bettingOptions: {
        possibleWinDecimals: 3,
        couponTabs: {
          singleTab: { enabled: true, dudTypes: ["single"] },
          systemTab: { enabled: false, dudTypes: ["system"] },
        },
      },
    },
  ],
  [
    "a chat's key for all platforms serves where one has none",
    { support: { zendesk_chat: { channel_key: { android: "" }, key: "abc" } } },
    { support: { zendeskChat: { key: "abc" } } },
  ],
])("%s", (_what, document, expected) => {
  // Keys that a row leaves out aren't compared, but a list must match in length and order, so a
  // surplus tab or language fails here.
  expect(parseSiteConfig(document)).toMatchObject(expected);
});

// The second column spells the path as the raw document does: "analitics", though the parsed key
// is `analytics`. A value for one platform has the platform in its path, and a list item its
// index. A null setting counts as missing, but a null in a list is an error, so the second theme
// fails as "partner.themes.1".
test.each<[JsonObject, string]>([
  [{ partner: { id: "4" } }, "partner.id"],
  [{ partner: [] }, "partner"],
  [{ partner: { themes: ["rivolo_dark", null] } }, "partner.themes.1"],
  [{ corvex: { url: { android: 1 } } }, "corvex.url.android"],
  [{ analitics: { appsflyer: { key: false } } }, "analitics.appsflyer.key"],
  [{ features: { tinder: true } }, "features.tinder"],
  [{ features: { tinder: { enabled: "yes" } } }, "features.tinder.enabled"],
  [{ options: { languages: { en_US: true } } }, "options.languages.en_US"],
  [
    profile({ time_out: { values: { hours: ["1"] } } }),
    "options.user_profile_settings.time_out.values.hours.0",
  ],
])("%j fails and tells where", (document, keyPath) => {
  // The text has to occur somewhere in the message. The quotes around the path make it exact: an
  // error at "partner.id" wouldn't pass for one at "partner".
  expect(() => parseSiteConfig(document)).toThrow(`"${keyPath}" must be`);
});

// Goes through three states in this order: no flags yet, a start that fails, and a start that
// succeeds. The document's switches hold in the first two.
test("a remote flag turns a switch off, never on, once the flags are there", async () => {
  // A switch with the key of its remote flag. `null` stands for a document that has the key but
  // leaves the switch itself unset.
  const flagged = (enabled: boolean | null, key: string) => ({ enabled, growthbook_key: key });
  setSiteConfigJson({
    features: {
      tinder: flagged(true, "no"),
      lite_mode: flagged(true, "yes"),
      fast_tv: flagged(true, "unknown"),
      olympics: flagged(false, "yes"),
      kzq: flagged(null, "yes"),
    },
  });
  expect(siteConfig().features.tinder).toBe(true);
  // The key "unknown" is left out on purpose, so looking it up gives `undefined` rather than
  // false.
  const flags: Record<string, boolean> = { yes: true, no: false };
  const offline = () => Promise.reject(new Error("offline"));
  // Loading rejects, yet `start` doesn't: the failure is found among the reported errors, and the
  // switches stay as they were.
  await new FeatureFlagService(offline).start("key", "https://flags.test", {});
  expect(siteConfig().features.tinder).toBe(true);
  expect(takeErrors()).toMatchObject([{ where: "feature flags" }]);
  // This host exists only in the parsed configuration, not in the JSON. If updating the switches
  // replaced everything with a newly parsed document, it would be lost, which the check after the
  // second start would show.
  setSiteConfig(withBaseHost("moved.example"));
  const service = new FeatureFlagService(async () => (key) => flags[key]);
  await service.start("key", "https://flags.test", { id: 7 });
  expect(siteConfig().partner.baseUrl).toBe("moved.example");
  // Only `tinder` changes, because it is on and its flag is false. `fastTv` stays on without a
  // flag, while `olympics` and `kzq` stay off although their flag is true.
  expect(siteConfig().features).toMatchObject({
    tinder: false,
    liteMode: true,
    fastTv: true,
    olympics: false,
    kzq: false,
  });
});

test("the resolved web host replaces nothing else, and lasts until the document is parsed again", () => {
  setSiteConfigJson({ partner: { id: 4, base_url: { android: "rivolo.example" } } });
  setSiteConfig(withBaseHost("rivolo2.example"));
  expect(siteConfig().partner).toMatchObject({ id: 4, baseUrl: "rivolo2.example" });
  // The JSON never received the new host, so parsing it again brings back the one in the document.
  setSiteConfigJson(siteConfigJson());
  expect(siteConfig().partner.baseUrl).toBe("rivolo.example");
});

test("an invalid document changes nothing", () => {
  setSiteConfigJson({ partner: { id: 4 } });
  // The id is valid and only the logo is wrong. If values were taken over one by one, id 5 would
  // remain; parsing has to finish before anything is assigned.
  expect(() => setSiteConfigJson({ partner: { id: 5, logo: 1 } })).toThrow(TypeError);
  // The parsed values and the JSON are held separately, so both are checked: they must still
  // belong to the same document.
  expect([siteConfig().partner.id, siteConfigJson()]).toEqual([4, { partner: { id: 4 } }]);
});

test("the app comes with a valid document of its own version", () => {
  // The path is relative to the working directory, so the tests have to run from the project's
  // root. Comparing the whole list means that a new version needs the file renamed, and that no
  // second one may lie beside it.
  expect(readdirSync("assets/config")).toEqual([`config_${version}.json`]);
  // Parsing throws at the first value of a wrong kind, so this also checks the rest of the
  // document.
  expect(parseSiteConfig(builtInConfig).enabled).toBe(true);
});

test("a build without crypto wallets takes the site's switch for them as off", () => {
  // Parses anew at each call, so that the second result can reflect the changed variable.
  const isOn = () =>
    parseSiteConfig({ features: { wallet_connect: { enabled: true } } }).features.walletConnect
      .enabled;
  const found = [isOn()];
  vi.stubEnv("EXPO_PUBLIC_CRYPTO_WALLETS", "false");
  found.push(isOn());
  // Comes before the assertion, so that a failure doesn't leave the variable changed for other
  // tests.
  vi.unstubAllEnvs();
  expect(found).toEqual([true, false]);
});
