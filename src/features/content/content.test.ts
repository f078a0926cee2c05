/*
 * Runs the content services together on a fake phone, a fake backend and a stubbed `fetch`, to
 * check what they request, cache, filter and retry. A typical test fills `served`, calls `start`,
 * reads a service so that it requests something, and awaits `settle` for the answer. The stub
 * notes each address in `asked`, which `takeAsked` empties. A second `start` in the same test is
 * the next run of the app: it gets the same `phone` and so finds what the first run has saved.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import type { Json, JsonObject } from "@/core/backend/protocol";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { ContentAudience } from "@/core/content/ContentAudience";
import { ContentCache } from "@/core/content/ContentCache";
import { setCurrentLanguageKey } from "@/core/localization/currentLanguageKey";
import { setGeoData, setLastCountry } from "@/core/session/geo";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePhone } from "~tests/FakePhone";
import { BannerService } from "./BannerService";
import { CmsLogosController } from "./CmsLogosController";
import { CmsMenuController } from "./CmsMenuController";
import { CmsStoriesController } from "./CmsStoriesController";
import { MenuCache } from "./MenuCache";
import { SelectedGamesBannerController } from "./SelectedGamesBannerController";
import { ViewedStoriesStore } from "./ViewedStoriesStore";

/** The fields of a player's profile that decide which content they see. */
interface Facts {
  readonly isVerified?: boolean;
  readonly depositCount?: number;
  readonly partnerClientCategoryId?: number;
  readonly sportsbookProfileId?: number;
}

/**
 * The part of a session that ContentAudience needs, with fields that a test can set.
 */
class Session extends ChangeNotifier {
  playerId = "";
  isProfileLoaded = false;
  profile: ConstructorParameters<typeof ContentAudience>[1]["profile"] = {
    personal: {},
    verification: { isVerified: false },
  };

  /** Logs a player in. Without `profile`, theirs hasn't arrived yet. */
  become(playerId: string, profile?: Facts) {
    this.playerId = playerId;
    // An empty object counts as a loaded profile; only `undefined` means that it's still on its
    // way.
    this.isProfileLoaded = profile !== undefined;
    this.profile = {
      personal: profile ?? {},
      verification: { isVerified: profile?.isVerified === true },
    };
    // Comes after all three fields are set, so that no listener sees the new player with the old
    // profile.
    this.notify();
  }
}

class Languages extends ChangeNotifier {
  /**
   * The key has to change before the notification, or listeners would still read the old language.
   */
  speak(key: string) {
    setCurrentLanguageKey(key);
    this.notify();
  }
}

/**
 * "first" and "77" turn up again in the requested addresses. The latter has to be a number, or
 * SelectedGamesBannerController would ignore it.
 */
const cms = {
  url: { android: "https://cms.test" },
  media_url: { android: "https://media.test/" },
  menu: { top: "main", sport: "" },
  banners: { top_banners: "first", selected_sportbook: "77" },
};

let phone: FakePhone;
/** The CMS's responses, by a part of the URL; `undefined` fails the request. */
let served: Record<string, Json | undefined>;
let asked: string[];
let running: readonly ChangeNotifier[] = [];

function end() {
  for (const part of running) part.dispose();
  running = [];
}

// Requests that are under way get their answers before the parts are disposed.
afterEach(async () => {
  await settle();
  end();
});

/** Restarts the app on the same phone. */
function start(player = "", site: JsonObject = {}) {
  // The earlier run has to be disposed first, or both would react to the same changes.
  end();
  // A test's `site` replaces `cms` as a whole, so a test that changes one menu has to spread the
  // other settings itself.
  setSiteConfigJson({ cms, ...site });
  const backend = new FakeBackend();
  const session = new Session();
  session.playerId = player;
  const languages = new Languages();
  const audience = new ContentAudience(backend, session, languages, phone.preferences);
  const last = new ContentCache(phone.preferences);
  const banners = new BannerService(audience, last);
  const menus = new CmsMenuController(audience, new MenuCache(phone.preferences));
  const viewed = new ViewedStoriesStore(phone.preferences);
  const stories = new CmsStoriesController(audience, last, viewed);
  const selected = new SelectedGamesBannerController(backend, banners);
  // Each part comes before those it's built on, with the audience last, since `end` disposes them
  // in this order.
  running = [selected, stories, menus, banners, audience];
  // `selected` is left to its own test: starting it reads banners, which would add a request to
  // those that other tests count.
  for (const part of [audience, banners, menus, stories]) part.start();
  return { backend, session, languages, banners, menus, stories, selected };
}

/**
 * Moves the fake clock by 0 ms: promises and timers that are due run, while later retries stay
 * pending.
 */
const settle = () => vi.advanceTimersByTimeAsync(0);
/**
 * Keeps what lies between "/partners/" and the query, such as "4/components/first/contents".
 */
const takeAsked = () => asked.splice(0).map((url) => url.split("/partners/")[1]?.split("?")[0]);
const idsOf = (items: readonly { readonly id: number }[]) => items.map(({ id }) => id);

beforeEach(() => {
  phone = new FakePhone();
  served = {};
  asked = [];
  // The first key of `served` that the address contains decides the answer. Without one, or if its
  // value is `undefined`, the status is 500. An empty array is truthy, so it's a valid answer
  // without content.
  vi.stubGlobal("fetch", async (url: string) => {
    asked.push(url);
    const path = Object.keys(served).find((part) => url.includes(part));
    const data = path && served[path];
    return data ? Response.json({ data }) : new Response("", { status: 500 });
  });
});

test("a placement is requested when first read, several at once", async () => {
  served = { first: [{ id: 1 }], deposit: [{ id: 2 }] };
  const { banners } = start();
  expect([banners.isWaiting("top"), banners.bannersFor("top")]).toEqual([true, []]);
  banners.bannersFor("deposit");
  await settle();
  // `cms.banners` doesn't mention the deposit placement, yet it's requested, under the name
  // "deposit_banners".
  expect(takeAsked()).toEqual([
    "4/components/first/contents",
    "4/components/deposit_banners/contents",
  ]);
  expect([banners.isWaiting("top"), idsOf(banners.bannersFor("top"))]).toEqual([false, [1]]);
  // `toBe` compares identity. A new array on each read would make effects that depend on the
  // banners run again, such as the one in CmsBannerCarousel.
  expect(banners.bannersFor("top")).toBe(banners.bannersFor("top"));
  // This placement leads to no request at all, so there is nothing to wait for either.
  banners.bannersFor("topPage");
  await settle();
  expect([takeAsked(), banners.isWaiting("topPage")]).toEqual([[], false]);
});

test("the last run's cached content is there at once, in its language, and stays without an answer", async () => {
  served = { first: [{ id: 1 }], stories: [{ id: 5, stories: [{ id: 51, src: "a.png" }] }] };
  const first = start();
  first.banners.bannersFor("top");
  // Reading the getter is enough to request the stories; its value isn't needed.
  first.stories.orderedGroups;
  await settle();
  // Now requests fail, so whatever the next run shows comes from the phone.
  served = {};
  const { banners, stories, languages } = start();
  const read = () => [idsOf(banners.bannersFor("top")), idsOf(stories.orderedGroups)];
  expect([banners.isWaiting("top"), read()]).toEqual([false, [[1], [5]]]);
  await settle();
  expect(read()).toEqual([[1], [5]]);
  languages.speak("de_DE");
  // The key includes the language, so only the German request for banners succeeds. The one for
  // stories fails, and group 5 stays.
  served = { "ger/partners/4/components/first": [{ id: 2 }] };
  expect(read()).toEqual([[1], [5]]);
  await settle();
  expect(read()).toEqual([[2], [5]]);
  expect(idsOf(start().banners.bannersFor("top"))).toEqual([2]);
  // By now the cache holds German banners. A run in English may not show them and has to wait.
  setCurrentLanguageKey("en_US");
  expect(start().banners.isWaiting("top")).toBe(true);
});

test("content is cached under the language that it's in", async () => {
  served = { first: [{ id: 1 }] };
  const { banners, backend, languages } = start();
  const keptLanguage = () => phone.preferences.readObject("CMS_LAST_top").language;
  banners.bannersFor("top");
  await settle();
  languages.speak("de_DE");
  banners.bannersFor("top");
  await settle();
  expect(keptLanguage()).toBe("de_DE");
  backend.reconnect();
  banners.bannersFor("top");
  await null; // The request is sent in the old language, and nothing reads the banners afterwards.
  languages.speak("ar_AE");
  await settle();
  // The requests are the first one, the one after the change to German and the one after the
  // reconnect. The last is answered when Arabic is already set, but its content is German and has
  // to be kept as such.
  expect([asked.length, keptLanguage()]).toEqual([3, "de_DE"]);
});

test("visible content is reloaded after a reconnect and for another player", async () => {
  served = { first: [{ id: 1 }] };
  const { banners, backend, session } = start("7");
  const show = () => banners.bannersFor("top");
  // Acts like a visible component, which reads the banners again after each change. Without a
  // reader, nothing would be requested.
  banners.addListener(show);
  // Returns how many requests `happen` has caused. `takeAsked` empties the list, so each count
  // starts from 0.
  const count = async (happen: () => void) => {
    happen();
    await settle();
    return takeAsked().length;
  };
  expect(await count(show)).toBe(1);
  // It's still player 7, just with a profile now. That can change which banners are shown, but not
  // what is requested.
  expect(await count(() => session.become("7", { depositCount: 1 }))).toBe(0);
  expect(await count(() => backend.reconnect())).toBe(1);
  expect(await count(() => session.become(""))).toBe(1);
  expect(await count(() => session.become("8"))).toBe(1);
});

test("the last run's content is reloaded if the player turns out to be in another country", async () => {
  served = { first: [{ id: 1 }], stories: [] };
  // The country is known from the last run, so the first requests don't wait for the geo data.
  setLastCountry("am");
  const { banners, stories } = start();
  const show = () => [banners.bannersFor("top"), stories.groups];
  banners.addListener(show);
  show();
  await settle();
  for (const countryCode of ["am", "de"]) {
    setGeoData({ countryCode, isUserFromEu: true, details: {} });
    await settle();
  }
  const countries = asked.map((url) => new URL(url).searchParams.get("country"));
  // Banners and stories write the country in different cases, which makes two requests per
  // country. There are four rather than six, because the geo data for "am" only confirms what was
  // assumed.
  expect(countries).toEqual(["am", "AM", "de", "DE"]);
});

test("one broken banner doesn't cost the others", async () => {
  // A date without a zone, as in banner 1, is local time; the Z in banner 4 makes it UTC. Banner 6
  // is shown to a guest although `show_to: 1` would hide it, so `showTo` takes precedence.
  served = {
    first: [
      { id: 1, src: "a.png", href_type: "Product", event_date: "2026-03-14 18:00:00" },
      { id: 2, event_date: "tomorrow" },
      { id: 3, srcType: "video", src: "javascript:alert(1)" },
      {
        id: 4,
        srcType: "video",
        src: "https://video.test/a.mp4",
        event_date: "2026-03-14T18:00:00.000Z",
      },
      { id: 5, title: [] },
      null,
      { id: 6, showTo: 9, show_to: 1 },
      { id: 7 },
    ],
  };
  const { banners } = start("", { options: { hide_banner_ids: ["7"] } });
  banners.bannersFor("top");
  await settle();
  // Five of the eight entries are gone: 2 for its date, 3 for its address, 5 for its title, the
  // `null`, and 7, which the site hides. The site lists that id as a string, and it still matches
  // the number.
  expect(banners.bannersFor("top")).toMatchObject([
    {
      id: 1,
      src: "https://media.test/a.png",
      hrefType: "link",
      eventDate: new Date(2026, 2, 14, 18).getTime() / 1000,
    },
    {
      id: 4,
      src: "https://video.test/a.mp4",
      srcType: "video",
      eventDate: Date.UTC(2026, 2, 14, 18) / 1000,
    },
    { id: 6, src: "", srcType: "image" },
  ]);
});

const verified = { isVerified: true };

// A player of `undefined` is a guest; `{}` is someone logged in whose profile has none of these
// facts.
test.each<[banner: JsonObject, player: Facts | undefined, isShown: boolean]>([
  [{ show_to: 1 }, undefined, false],
  [{ show_to: 1 }, {}, true],
  [{ show_to: 2 }, undefined, true],
  [{ show_to: 2 }, {}, false],
  [{ custom_profile_types: [5] }, undefined, false],
  [{ custom_profile_types: [5] }, { partnerClientCategoryId: 4 }, false],
  [{ custom_profile_types: [5] }, { partnerClientCategoryId: 5 }, true],
  [{ profile_types: [5] }, { sportsbookProfileId: 5 }, true],
  [{ profile_status: 1 }, verified, true],
  [{ profile_status: 1 }, {}, false],
  [{ profile_status: 2 }, verified, false],
  [{ profile_status: 3 }, verified, false],
  [{ deposit_type: 1 }, { depositCount: 1 }, true],
  [{ deposit_type: 1 }, { depositCount: 2 }, false],
])("a banner with %j is shown to %j: %s", async (banner, player, isShown) => {
  served = { first: [{ id: 1, ...banner }] };
  const first = start();
  first.banners.bannersFor("top");
  await settle();
  // There is no `settle` after the login: the banners that are already loaded have to be filtered
  // anew at once, without waiting for a request.
  if (player) first.session.become("7", player);
  const expected = isShown ? [1] : [];
  expect(idsOf(first.banners.bannersFor("top"))).toEqual(expected);
  // The next start knows the player before their profile has loaded.
  expect(idsOf(start(player && "7").banners.bannersFor("top"))).toEqual(expected);
});

test("right after a login, nobody counts as unverified yet", async () => {
  served = { first: [{ id: 1, profile_status: 2 }] };
  const { banners, session } = start();
  banners.bannersFor("top");
  await settle();
  // The steps are a login without a profile, an unverified profile and a verified one. A banner
  // for unverified players may show only in the second, when the answer is known.
  const shown = [undefined, {}, verified].map((player) => {
    session.become("7", player);
    return idsOf(banners.bannersFor("top"));
  });
  expect(shown).toEqual([[], [1], []]);
});

test("the next run has the menus without their badges", async () => {
  // "b" is no object and gets dropped, the parameter without a value gets "", and the number 7
  // becomes "7".
  const product_params = [{ key: "a" }, "b", { key: "c", value: 7 }];
  const product = { product_type: 2, productUrl: "/x", product_params };
  served = {
    "menus/main": [
      { id: 1, type: "Integration", value: "x", badge: { class: "new" }, ...product },
      { id: 2, type: "url", showTo: 2, show_to: 1, depositType: 0, first_deposit: 1, ...product },
      { id: 3, type: "group", children: [{ id: 31, type: "game" }, { id: "x" }] },
      { id: 4, type: "hologram" },
      { id: 5, title: {} },
      { id: 6, type: "game", value: 806666 },
    ],
  };
  const { menus } = start();
  menus.itemsFor("top");
  await settle();
  const items = menus.itemsFor("top");
  // Item 5 is left out because its title is an object, and item 3 loses the child whose id is no
  // number. An unknown type doesn't cost the item, only its type. In item 2, `depositType: 0` wins
  // over `first_deposit: 1`, so 0 counts as a value, not as absent.
  expect(items).toMatchObject([
    {
      badges: [{ kind: "badgeNew" }],
      integrationData: {
        ...{ value: "x", productType: 2 },
        productParams: [
          { key: "a", value: "" },
          { key: "c", value: "7" },
        ],
      },
    },
    { showTo: "guest", firstDeposit: 0, integrationData: undefined },
    { children: [{ id: 31, type: "game" }] },
    { type: undefined },
    { value: "806666" },
  ]);
  served = {};
  // Badges are the one difference allowed between the loaded items and those read back from the
  // phone.
  const withoutBadges = items.map((item) => ({ ...item, badges: [] }));
  expect(start().menus.itemsFor("top")).toEqual(withoutBadges);
  const stored = phone.preferences.readObject("CMS_MENUS");
  expect(Object.keys(stored)).toEqual(["CMSMenuEnum.top"]);
});

test("missing content is retried with backoff, and at once when the player comes back to it", async () => {
  const stored = { "CMSMenuEnum.top": [{ id: 1, type: "url" }] };
  // Stored before the start, so that the menu has an item to show while its requests fail.
  phone.preferences.saveObject("CMS_MENUS", stored);
  const { menus, backend } = start();
  // Lets requests fail with `status` for ten minutes of fake time, then returns the number of
  // requests, the menu's status and the items still shown.
  const ask = async (status: number) => {
    vi.stubGlobal("fetch", async (url: string) => {
      asked.push(url);
      return new Response("", { status });
    });
    backend.reconnect();
    menus.itemsFor("top");
    await vi.advanceTimersByTimeAsync(10 * 60_000);
    return [takeAsked().length, menus.statusOf("top"), idsOf(menus.itemsFor("top"))];
  };
  // The stored item outlasts both kinds of failure, though the status is "error".
  expect(await ask(404)).toEqual([5, "error", [1]]);
  expect(await ask(503)).toEqual([1, "error", [1]]);
  // Two calls in a row may make only one request.
  menus.retry("top");
  menus.retry("top");
  await settle();
  expect(takeAsked()).toHaveLength(1);
  // A retry by hand that fails is followed by another attempt within about 30 seconds.
  await vi.advanceTimersByTimeAsync(30_001);
  expect(takeAsked()).toHaveLength(1);
});

test("a menu that was loaded ahead in vain is still awaited by its first page", async () => {
  const { menus } = start("", { cms: { ...cms, menu: { sport: "games" } } });
  menus.loadAhead("sport");
  await vi.advanceTimersByTimeAsync(60_000);
  // The one attempt fails and isn't repeated within the minute, as no page has read the menu. It
  // still counts as awaited, so the first page can wait for it instead of showing it as empty.
  expect([takeAsked().length, menus.isWaiting("sport")]).toEqual([1, true]);
});

test("a menu that the site names nowhere is empty once it's not found, and isn't requested again", async () => {
  // The stub reads this variable at each call, so the test can change the answer midway.
  let status = 404;
  vi.stubGlobal("fetch", async (url: string) => {
    asked.push(url);
    return new Response("", { status });
  });
  const { menus, backend } = start();
  menus.itemsFor("information");
  await vi.advanceTimersByTimeAsync(60 * 60_000);
  // Even an explicit retry makes no request here, since the 404 has settled that the menu is
  // empty.
  menus.retry("information");
  await settle();
  expect([takeAsked().length, menus.statusOf("information")]).toEqual([1, "loaded"]);
  // Unlike a 404, a 503 doesn't say whether the menu exists, so it has to end as an error.
  status = 503;
  backend.reconnect();
  menus.itemsFor("information");
  await settle();
  expect(menus.statusOf("information")).toBe("error");
});

test("banners that the service has lost for a while come back by themselves", async () => {
  const lost = () => Promise.resolve(new Response("", { status: 404 }));
  // Only the first request gets the 404; later ones reach the stub from `beforeEach`. The first is
  // therefore not in `asked`.
  vi.stubGlobal("fetch", vi.fn(fetch).mockImplementationOnce(lost));
  served = { first: [{ id: 1 }] };
  const { banners } = start();
  banners.bannersFor("top");
  await settle();
  // Banners that aren't found count as an empty list, not as a failure.
  expect([banners.hasFailed("top"), banners.bannersFor("top")]).toEqual([false, []]);
  await vi.advanceTimersByTimeAsync(30_001);
  expect(idsOf(banners.bannersFor("top"))).toEqual([1]);
  banners.retry("top");
  await settle();
  // This is the automatic second attempt. Once the banners have loaded, `retry` adds no request.
  expect(asked).toHaveLength(1);
});

test("a menu that the site has taken away is gone at the next start, except the information page's", () => {
  const item = { id: 1, type: "url" };
  // `cms` has no entry for the information page's menu, but its stored items have to stay.
  const menus = { "CMSMenuEnum.sport": [item], "CMSMenuEnum.information": [item] };
  phone.preferences.saveObject("CMS_MENUS", menus);
  const next = start().menus;
  // Both are read before any answer can arrive, so the result depends on the stored menus and the
  // settings alone.
  expect([idsOf(next.itemsFor("sport")), idsOf(next.itemsFor("information"))]).toEqual([[], [1]]);
});

/**
 * A story whose picture is named after its id; `rest` adds or replaces fields.
 */
const story = (id: number, rest: object = {}) => ({ id, src: `${id}.png`, ...rest });

test("groups with something new come first, also after a restart", async () => {
  const groups = [
    { id: 1, stories: [story(11), story(12)] },
    { id: 2, stories: [story(21), { id: 22 }] },
    { id: 3, stories: [story(31, { showTo: 1 })] },
    { id: 4, stories: [story(41)] },
  ];
  served = { stories: groups };
  const { stories, session } = start();
  stories.orderedGroups;
  await settle();
  // Group 3 is left out, because its only story is for logged-in players.
  expect(idsOf(stories.orderedGroups)).toEqual([1, 2, 4]);
  stories.markStoryViewed(11, 1);
  expect([stories.isGroupViewed(1), idsOf(stories.unviewedStories(1))]).toEqual([false, [12]]);
  stories.markStoryViewed(12, 1);
  stories.markGroupCompleted(1);
  stories.markStoryViewed(41, 4);
  stories.markGroupCompleted(4);
  // Groups 1 and 4 are completed and move behind group 2. Between themselves they keep the
  // editors' order.
  expect(idsOf(stories.orderedGroups)).toEqual([2, 1, 4]);
  const next = [stories.nextGroupWithUnviewed(1), stories.nextGroupWithUnviewed(2)];
  // From group 2 there is nowhere to go: the others are completed, and a group isn't its own
  // successor.
  expect(next.map((group) => group?.id)).toEqual([2, undefined]);
  // An id that isn't among the groups leads to the first one with something new.
  expect(stories.nextGroupWithUnviewed(99)?.id).toBe(2);
  session.become("7");
  // The login reveals group 3. Its story is unviewed, so it goes before the completed groups but
  // after group 2.
  expect(idsOf(stories.orderedGroups)).toEqual([2, 3, 1, 4]);
  expect(phone.preferences.readObject("CMS_VIEWED_STORIES")).toEqual({
    1: ["11", "12"],
    4: ["41"],
  });
  expect(phone.preferences.read("CMS_VIEWED_STORIES_GROUPS", [])).toEqual(["1", "4"]);

  // The same groups, except that the first has gained story 13.
  served = { stories: [{ id: 1, stories: [story(11), story(12), story(13)] }, ...groups.slice(1)] };
  const again = start().stories;
  // Until the answer arrives, the cached groups are shown, in the order that follows from the
  // saved views.
  expect(idsOf(again.orderedGroups)).toEqual([2, 1, 4]);
  await settle();
  // Story 13 is unviewed, so group 1 returns to the front although it was saved as completed.
  expect(idsOf(again.orderedGroups)).toEqual([1, 2, 4]);
});

test("of the games that the editors have picked, those that can be bet on are known", async () => {
  served = {
    "components/77": [
      { id: 1, matchId: 5 },
      { id: 2, matchId: 6 },
    ],
  };
  const { selected, backend, session } = start();
  selected.start();
  await settle();
  const game = { 5: { id: 5 } };
  const region = { 1: { id: 1, competition: { 1: { id: 1, game } } } };
  // The request's id lists both games, but the answer contains only game 5. Game 6 therefore can't
  // be bet on, while its banner stays among the items.
  backend.answer("SUBS_GAMES_LIST_[5, 6]", {
    subid: "9",
    data: { sport: { 1: { id: 1, region } } },
  });
  expect([selected.availableMatchIds, selected.loading]).toEqual([[5], false]);
  expect([...selected.itemsById.keys()]).toEqual([1, 2]);
  session.become("7", verified);
  await settle();
  // The backend gives no second answer after the login, so the game must still be known from the
  // first.
  expect(selected.availableMatchIds).toEqual([5]);
});

test("only a site with a logo of its own asks for it", async () => {
  served = {
    logos: [
      { type: "icon", src: "i" },
      { type: "logo", src: "l.png" },
    ],
  };
  // Each call uses a new controller, so the first result can't affect the second.
  const load = async (isOn: boolean) => {
    setSiteConfigJson({ cms: { ...cms, logo: { enabled: isOn } } });
    const logos = new CmsLogosController();
    logos.start();
    await settle();
    return logos.logo;
  };
  expect([await load(false), asked]).toEqual([undefined, []]);
  // The entry of type "logo" is chosen, not the icon before it, and its path is completed with
  // `media_url`.
  expect(await load(true)).toBe("https://media.test/l.png");
});
