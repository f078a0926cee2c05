/*
 * Tests sharing through the controller: a fake backend lists two bets, a simulated world answers
 * the image requests, and a stub of navigator.share records what leaves the app. Each test taps a
 * bet and then looks at the recorded texts, the request's body or the opened pages. The mocks are
 * shared, so the setup programs them anew and the teardown clears their calls.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { setCurrentFlavor } from "@/core/brand/currentFlavor";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { defaultTheme } from "@/core/theme/allThemes";
import type { MyBetsController } from "@/features/my_bets/MyBetsController";
import { answerOf } from "~tests/answerOf";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePlayer } from "~tests/FakePlayer";
import { openMyBets } from "~tests/openMyBets";
import { placedBet } from "~tests/placedBet";
import { watchPages } from "~tests/watchPages";
import { fetchFrom } from "../../../../sandbox/fetchFrom";
import { World } from "../../../../sandbox/World";

const share = vi.fn<Navigator["share"]>();
const fetched = vi.fn<typeof fetch>();
const look = { colors: defaultTheme.colors, oddsFormat: 9 };

let world: World;
let backend: FakeBackend;
let player: FakePlayer;
let myBets: MyBetsController;

beforeEach(() => {
  // The numbers at the end of the links count the images of one world, so a new world makes them
  // start at 1.
  world = new World();
  fetched.mockImplementation(fetchFrom(world) as typeof fetch);
  share.mockResolvedValue();
  vi.stubGlobal("fetch", fetched);
  vi.stubGlobal("navigator", { share });
  vi.stubEnv("EXPO_PUBLIC_SHARE_IMAGE_URL", "https://pictures.test");
  vi.stubEnv("EXPO_PUBLIC_SHARE_KEY_ADDEND", "7919");
  vi.stubEnv("EXPO_PUBLIC_SHARE_KEY_FACTOR", "104729");
  setSiteConfigJson({ partner: { base_url: { android: "brand.test" } } });
  backend = new FakeBackend();
  player = new FakePlayer();
  myBets = openMyBets(backend, player);
  // The history must be requested first, since the answer below goes to that request.
  myBets.reload();
  backend.answer("GET_DUD_HISTORY", { details: { bets: [placedBet(7), placedBet(8)] } });
});

afterEach(() => {
  myBets.dispose();
  vi.unstubAllGlobals();
  vi.unstubAllEnvs();
  vi.clearAllMocks();
});

const tap = (dudId: number) => myBets.sharing.shareDudAction(myBets.find(dudId)!, look);
const shared = () => share.mock.calls.map(([{ text } = {}]) => text);

test.each([
  ["rivolo", "104729", ["http://pictures.test/shared-bets/1"]],
  ["rivolo", "5", []],
  ["torbelan_de", "5", ["http://www.brand.test/shared-bets/1?lang=en"]],
])("%s, with the factor %s, shares %j", async (brand, factor, links) => {
  setCurrentFlavor(brand);
  // Replaces the setup's factor. With 5 the image service's keys don't match and nothing is
  // shared, while the brand that draws on its own site sends no keys and still gets its link.
  vi.stubEnv("EXPO_PUBLIC_SHARE_KEY_FACTOR", factor);
  await answerOf(tap(7));
  expect([shared(), myBets.sharing.sharingDudId]).toEqual([links, undefined]);
});

test.each([
  ["brand.test", "brand", "SHARE_DUD.LOOK_AT_MY_DUD_SHARE BRAND!"],
  ["localhost:4100", "", "SHARE_DUD.LOOK_AT_MY_DUD_SHARE !"],
])(
  "the service hears of a site at %s and how its player sees the bet",
  async (host, name, words) => {
    // The part before the first dot becomes the name: brand.test gives brand, while localhost:4100
    // has no dot and gives an empty name.
    setSiteConfigJson({ partner: { id: 4, base_url: { android: host } } });
    await answerOf(tap(7));
    expect(JSON.parse(`${fetched.mock.lastCall?.[1]?.body}`)).toMatchObject({
      configs: {
        colors: { hero_color: "rgb(11, 7, 21)" },
        siteName: name,
        oddFormatName: "SETTINGS.ODDS_FORMAT.DECIMAL",
      },
      translations: { "Look at my bet at {1}!": words },
      share: { link: `https://m.${host}/sports/pre-match/event-view/?sharedDudId=7` },
      ticket: { type: "single", outcome: 0, amount: 10, totalOdds: 2, payout: 0 },
    });
  },
);

test("an image that arrives after another tap or a logout isn't shared", async () => {
  // The second tap moves sharingDudId from 7 to 8 before either image arrives, so image 1 is
  // dropped and image 2 is shared.
  const taps = [tap(7), tap(8)];
  await answerOf(Promise.all(taps));
  expect(shared()).toEqual(["http://pictures.test/shared-bets/2"]);
  const last = tap(7);
  player.forget();
  await answerOf(last);
  expect(shared()).toHaveLength(1);
});

test("where players chat, they choose; the chat gets what it needs to show the bet", async () => {
  const pages = watchPages();
  setSiteConfigJson({
    features: { dud_share_to_chat: { enabled: true } },
    main_fab_button: { social_engine_chat: { enabled: true } },
  });
  const choice = tap(7);
  // Closes the sheet with 0, the chat option. The request goes out after that, so choice must
  // settle before the backend answers.
  await pages.close(0);
  await choice;
  backend.answer("SHARE_DUD_FOR_COMMUNITY", { details: { dud_jwe: "bet 7" } });
  expect([myBets.sharing.sharedDudToken, player.jweRenewals]).toEqual(["bet 7", 1]);
  expect(pages.opened.map(({ name }) => name)).toEqual(["SelectPage", "SocialMessengerPage"]);
  expect(fetched).not.toHaveBeenCalled();
});
