/*
 * Compares the launch URLs of casino games and virtual sports, character by character where the
 * whole URL is expected, so the order of the parameters counts too. The partner and the token are
 * set anew before each test, as both builders read them from shared state; tests that need other
 * values overwrite them.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { buildSettings } from "@/core/config/buildSettings";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { setCurrentAuthToken } from "@/core/session/currentAuthToken";
import { buildGameLaunchUrl } from "./buildGameLaunchUrl";
import { buildVirtualSportsLaunchUrl, virtualSportsKey } from "./buildVirtualSportsLaunchUrl";

beforeEach(() => {
  setSiteConfigJson({ partner: { id: 4, base_url: { android: "brand.test" } } });
  setCurrentAuthToken("secret");
});

const logo = "https://cdn.test/logo.svg";
const start = "https://games.brand.test/LaunchGame?partnerId=4&gameId=";
/**
 * Written out instead of built from the constants in gameSentinels, so that a change to one of
 * them shows up here. MODE is replaced below.
 */
const rest =
  "&devicetypeid=4&language=en&openType=MODE" +
  "&deposit_iframe_url=https://deposit.rivolo.invalid&depositURL=https://deposit.rivolo.invalid" +
  "&deposit_url=https://deposit.rivolo.invalid" +
  "&lobbyurl=https://exit.rivolo.invalid/&exitURL=https://exit.rivolo.invalid/" +
  "&isMobile=true&open_game=https://real.rivolo.invalid/&realModeSwitcher=1" +
  `&logoSource=${logo}`;
const real = rest.replace("MODE", "real");
const fun = rest.replace("MODE", "fun");

test.each([
  ["1001", "real", `${start}1001${real}&token=secret`],
  ["1001", "fun", `${start}1001${fun}`],
  // An id from a link may hold any text, and must not add parameters.
  ["5&token=mine#\ud800", "fun", `${start}5%26token%3Dmine%23%EF%BF%BD${fun}`],
] as const)("game %j for %s", (gameId, mode, url) => {
  expect(buildGameLaunchUrl({ gameId, mode, logo })).toBe(url);
});

// The "&" and "#" of the logo are escaped, so `?a=1&token=x#top` travels as
// `?a=1%26token=x%23top`. The query then has a single `token`, the player's, and decoding gives
// the logo back unchanged.
test("the logo's own parameters stay its own", () => {
  const url = new URL(
    buildGameLaunchUrl({ gameId: "1", mode: "real", logo: `${logo}?a=1&token=x#top` }),
  );
  expect(url.searchParams.getAll("token")).toEqual(["secret"]);
  expect(url.searchParams.get("logoSource")).toBe(`${logo}?a=1&token=x#top`);
});

test("a build without games for money starts none", () => {
  vi.spyOn(buildSettings, "realMoneyGamingEnabled", "get").mockReturnValue(false);
  const url = buildGameLaunchUrl({ gameId: "1", mode: "real", logo });
  expect(new URL(url).searchParams.get("openType")).toBe("fun");
});

// Without a partner's address `partnerUrl` gives no URL, and callers get an empty string instead
// of an exception.
test("returns an empty URL if the partner has no site", () => {
  setSiteConfigJson({});
  expect(buildGameLaunchUrl({ gameId: "1", mode: "real", logo })).toBe("");
});

// The whole site differs from a single game in its host, path, language code and the spelling of
// `partnerid`, and gets an encoded space as its game. The second case has no token, so it opens
// for fun and leaves the parameter out.
test.each([
  [
    virtualSportsKey,
    "secret",
    "https://mvs.brand.test/?gameId=%20&devicetypeid=4&isMobile=true&openType=real&language=eng" +
      "&partnerid=4&deposit_url=https://deposit.rivolo.invalid&token=secret",
  ],
  [
    "7&x=1",
    "",
    "https://games.brand.test/LaunchGame?gameId=7%26x%3D1&devicetypeid=4&isMobile=true" +
      "&openType=fun&language=en&partnerId=4&deposit_url=https://deposit.rivolo.invalid",
  ],
])("virtual sport %j with the token %j", (gameId, token, url) => {
  setCurrentAuthToken(token);
  expect(buildVirtualSportsLaunchUrl(gameId)).toBe(url);
});
