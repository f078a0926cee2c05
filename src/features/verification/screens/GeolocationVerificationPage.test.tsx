/*
 * Checks when a player's location has to be verified, and how the sheet for it ends. The real
 * service keeps the list of pending checks and opens the sheet, which `watchPages` records.
 * `showSheet` renders the page itself on a fake web frame, whose callbacks the tests call in the
 * provider's place. Time passes only when a test advances it, so limits of seconds and of half an
 * hour can be tried exactly.
 */
import { act, cleanup } from "@testing-library/react";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { setCurrentFlavor } from "@/core/brand/currentFlavor";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { parseCmsSettings } from "@/core/content/CmsSettings";
import { CmsSettingsService } from "@/core/content/CmsSettingsService";
import { HttpClient } from "@/core/http/HttpClient";
import { verifyLocation } from "@/core/navigation/verifyLocation";
import type { WebFrameProps } from "@/core/platform/WebFrameProps";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePlayer } from "~tests/FakePlayer";
import { openBetslip } from "~tests/openBetslip";
import { renderWith } from "~tests/renderWith";
import { watchPages } from "~tests/watchPages";
import { watchWebFrame } from "~tests/watchWebFrame";
import { GeoLocationService } from "../location/GeoLocationService";
import { GeolocationVerificationPage } from "./GeolocationVerificationPage";

/**
 * Would end a string and its script element if it were put into the page unescaped. It serves as
 * token, e-mail and typed number.
 */
const hostile = `"</script><script>stolen = 1</script>`;
const sdkUrl = "https://brand.test/js/sdk/antifraude.js";

let cms: CmsSettingsService;
let player: FakePlayer;
let service: GeoLocationService;
let pages: ReturnType<typeof watchPages>;

beforeEach(() => {
  setCurrentFlavor("rivolo_br");
  setSiteConfigJson({ partner: { base_url: { android: "brand.test" } } });
  pages = watchPages();
  player = new FakePlayer();
  cms = new CmsSettingsService(new HttpClient());
  // Settings are present from the start, so a check needs no loading unless a test removes them.
  cms.settings = parseCmsSettings({ legitimuz: { apiUrl: "https://check.test", token: hostile } });
  service = new GeoLocationService(cms, player);
  service.start();
});

afterEach(() => {
  cleanup();
  service.dispose();
});

const actions = () => service.checks.map(({ action }) => action);
const pass = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms));

function showSheet() {
  const frame = watchWebFrame();
  // Also closes the sheet in `pages`, which would otherwise still count it as open.
  const close = vi.fn(() => void pages.close());
  const name = "GeolocationVerificationPage";
  const page = <GeolocationVerificationPage name={name} arguments={undefined} close={close} />;
  renderWith([service, cms], page);
  return { frame, close };
}

test("logins, bets and new accounts are checked on one sheet, for the brand that has to know", async () => {
  // Under this brand neither a player's arrival nor a bet adds a check.
  setCurrentFlavor("rivolo");
  player.load({ id: 7 });
  verifyLocation("bet");
  expect([actions(), pages.opened]).toEqual([[], []]);

  setCurrentFlavor("rivolo_br");
  verifyLocation("signup", "123");
  // The same player is loaded again, now under the brand that checks, which adds "signin". The
  // second bet adds nothing while the first is still pending, and all three checks share one
  // sheet.
  player.load({ id: 7 });
  verifyLocation("bet");
  verifyLocation("bet");
  expect(actions()).toEqual(["signup", "signin", "bet"]);
  expect(pages.opened).toMatchObject([
    { name: "GeolocationVerificationPage", sheet: { isHeld: true } },
  ]);
  // Some navigation has closed the sheet.
  await pages.close();
  // Checks were still pending, so the sheet has opened again. Once the player is forgotten the
  // list is empty, and closing the sheet leaves the count at 2.
  expect(pages.opened).toHaveLength(2);
  player.forget();
  await pages.close();
  expect([actions(), pages.opened.length]).toEqual([[], 2]);
});

test("settings that are still loading hold up nobody, and a player who has left isn't checked", async () => {
  cms.settings = undefined;
  // Takes five seconds and sets no settings. The sign-up is listed after that even so.
  const load = vi
    .spyOn(cms, "load")
    .mockReturnValue(new Promise((resolve) => setTimeout(resolve, 5000)));
  player.load({ id: 7 });
  player.forget();
  verifyLocation("signup", "123");
  // The sign-in and the sign-up share one load. Player 7 has left before it ends, so their sign-in
  // is dropped, while the sign-up goes on without a player.
  expect([actions(), load.mock.calls.length]).toEqual([[], 1]);
  await pass(5000);
  expect(actions()).toEqual(["signup"]);
});

test("no bet waits, whether the check is slow, silent or broken", () => {
  const { settings } = cms;
  vi.spyOn(cms, "load").mockReturnValue(new Promise(() => {}));
  let placed = 0;
  // The bets take turns: bet 0 finds no settings and a load that never ends, bet 1 has its check
  // ended afterwards, and bet 2 leaves its check unanswered.
  for (let bet = 0; bet < 100; bet++) {
    const isSlow = bet % 3 === 0;
    const isBroken = bet % 3 === 1;
    cms.settings = isSlow ? undefined : settings;
    const backend = new FakeBackend();
    const betslip = openBetslip(backend);
    betslip.toggleSelection({ eventId: 5, gameId: 3, price: 2 });
    for (const { id } of betslip.cards.list) betslip.cards.setCardStake(id, "1");
    betslip.placement.placeBets(betslip.cards.list);
    // Counted at once, with no time advanced and nothing awaited, so a bet that waited for its
    // check would be missing.
    placed += backend.sent.filter(({ command }) => command === "create_bets").length;
    if (isBroken) for (const check of service.checks) service.end(check);
    betslip.dispose();
  }
  expect(placed).toBe(100);
  // Bet 97 has ended the checks before it, bet 98 leaves one, and bet 99 is still waiting for
  // settings.
  expect(actions()).toEqual(["bet"]);
});

// The last value is the expected `cpf`. The profile's `personal_id` wins over the number typed at
// the sign-up, which counts only if the profile has none.
test.each([
  ["their own number", { id: 7, email: hostile, personal_id: "11" }, "11"],
  ["the number that they have typed", { id: 7, email: hostile }, hostile],
])("the company gets %s, and no text runs as a script", (_, profile, cpf) => {
  // The player is loaded under the brand without checks, so no sign-in stands before the sign-up
  // whose data the sheet is to send.
  setCurrentFlavor("rivolo");
  player.load(profile);
  setCurrentFlavor("rivolo_br");
  verifyLocation("signup", hostile);
  const { page, script = "" } = showSheet().frame.props;
  const html = "html" in page ? page.html : "";
  // Cuts the page at each closing script tag, much as a browser does. Unescaped text would yield
  // other pieces than the two expected: the SDK and one inline script.
  const scripts = [...html.matchAll(/<script([^>]*)>([\s\S]*?)<\/script>/g)];
  expect(scripts.map(([, where]) => where)).toEqual([` src="${sdkUrl}"`, ""]);

  const told: unknown[] = [];
  // Stands in for the provider's class. It records its options and reports an event while still
  // being constructed, so the handler has to work that early.
  class Sdk {
    constructor({ eventHandler, ...options }: { eventHandler: (event: object) => void }) {
      told.push(options);
      eventHandler({ a: 1 });
    }
    mount() {}
    sendAnalisys = (person: object) => told.push(person);
  }
  // Runs the inline script and the frame's own script in one scope. `with` lets them read what
  // they've put on `window` by its bare name, as in a browser.
  new Function(
    "window",
    "LegitimuzAntiFraude",
    "callApp",
    `with (window) { ${scripts[1]?.[2]}; ${script} }`,
  )({}, Sdk, (...message: unknown[]) => told.push(message));
  // The order is that of the calls: options, the event from the constructor, then the player's
  // data. The hostile text arrives unchanged, and the id as a string.
  expect(told).toEqual([
    {
      apiURL: "https://check.test",
      token: hostile,
      action: "signup",
      enableRequestGeolocation: null,
    },
    ["handlerAnswer", `{"a":1}`],
    { cpf, email: hostile, ref_id_geoloc: "7" },
  ]);
});

const failure = { type: "part", description: "" };

// A failed resource ends the check only if it's the page itself or the SDK's script, without which
// no answer could come.
test.each<[what: string, end: (frame: WebFrameProps) => unknown]>([
  ["an answer", ({ onMessage }) => onMessage?.("handlerAnswer", "{}")],
  ["a page that fails", ({ onError }) => onError?.({ ...failure, url: "", isMainFrame: true })],
  [
    "a script that doesn't load",
    ({ onError }) => onError?.({ ...failure, url: sdkUrl, isMainFrame: false }),
  ],
  ["half a minute of silence", () => vi.advanceTimersByTime(30_000)],
])("%s ends the check once, and half an hour later comes the next", async (_, end) => {
  player.load({ id: 7 });
  const { frame, close } = showSheet();
  const { props } = frame;
  // An unknown message and a missing image don't end the check. After 29 seconds the sheet is
  // still open, one second before the silence would end it.
  props.onMessage?.("anything", "{}");
  props.onError?.({ ...failure, url: "https://check.test/logo.png", isMainFrame: false });
  await pass(29_000);
  expect(close).not.toHaveBeenCalled();
  // The same end comes twice, but `close` may be called only once.
  await act(async () => void end(props));
  await act(async () => void end(props));
  expect(close).toHaveBeenCalledOnce();
  cleanup();
  expect(pages.opened).toHaveLength(1);
  // Half an hour after the end, a check with the action "check" is listed and opens the second
  // sheet.
  await pass(30 * 60_000);
  expect([actions(), pages.opened.length]).toEqual([["check"], 2]);
});

test("after the logout nobody is looked for", async () => {
  player.load({ id: 7 });
  // Ending the check sets the timer for the next one, and forgetting the player has to cancel it.
  service.end(service.checks[0]!);
  player.forget();
  expect(vi.getTimerCount()).toBe(0);
});
