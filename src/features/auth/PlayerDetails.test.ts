/*
 * Logs a player in through a `UserSessionController` on a fake backend, then checks which requests
 * follow and what the answers change. `logIn` stops before the profile has come, so that each test
 * decides with `loadProfile` when the requests that wait for it may leave. Retries depend on the
 * clock, which the tests move forward with `pass`. Between steps they empty the list of sent
 * commands, so that a check covers only what came after.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import type { JsonObject } from "@/core/backend/protocol";
import { setCurrentFlavor } from "@/core/brand/currentFlavor";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePhone } from "~tests/FakePhone";
import { PushTokenController } from "./PushTokenController";
import { UserSessionController } from "./UserSessionController";

let backend: FakeBackend;
let session: UserSessionController;

const pass = (ms: number) => vi.advanceTimersByTimeAsync(ms);
/**
 * `takeSent` empties the list, so this also drops commands with other ids, and a second count
 * starts from zero.
 */
const count = (rid: string) => backend.takeSent().filter((command) => command.rid === rid).length;
/**
 * The id has to match `user_id` in `logIn`, as profiles are looked up by the player's id. A
 * repeated request may need its own `rid`.
 */
const loadProfile = (rid = "GETUSERINFO") =>
  backend.answer(rid, { data: { profile: { 7: { id: 7 } } } });

async function logIn() {
  session.start();
  // Lets asynchronous work that `start` has begun settle before the login.
  await pass(0);
  session.loginWithCredentials("ann", "secret");
  backend.answer("LOGIN", { auth_token: "token", user_id: 7 });
}

beforeEach(() => {
  backend = new FakeBackend();
  const { preferences, secureStore } = new FakePhone();
  session = new UserSessionController(backend, preferences, secureStore);
});

afterEach(() => session.dispose());

test.each<[settings: JsonObject, isAsked: boolean]>([
  [{ session_limits: { auto_logout: true } }, true],
  [{ session_info: { enabled: false, any_flag: true } }, true],
  [{ session_info: { enabled: true, any_flag: false } }, false],
])("%j: a player whose time is up is logged out: %s", async (settings, isAsked) => {
  setSiteConfigJson({ options: { user_profile_settings: settings } });
  await logIn();
  loadProfile();
  // Null sets no daily limit here, while 0 means that the weekly time is used up, hence the weekly
  // subtitle. In the last case nothing was requested, so nobody takes this answer.
  backend.answer("GET_USER_REMAINING_SESSION_DURATION", {
    details: { RemainingDailyDuration: null, RemainingWeeklyDuration: 0 },
  });
  expect(count("LOGOUT")).toBe(isAsked ? 1 : 0);
  expect(alertQueue.alerts.map(({ subtitle }) => subtitle)).toEqual(
    isAsked ? ["USER.USER_ALERTS.END_TIME_LIMIT.WEEKLY_SUBTITLE"] : [],
  );
});

test("a name that the support has corrected is loaded, and nothing else", async () => {
  await logIn();
  loadProfile();
  const onProfile = vi.fn();
  session.follow({ onProfile });
  backend.takeSent();
  session.reloadPersonalData();
  expect(backend.takeSent()).toHaveLength(1);
  const profile = { 7: { id: 7, last_name: "Holm" } };
  backend.answer("GET_PERSONAL_DATA", { data: { profile } });
  // The one call comes from `follow`, since the profile was already there. Personal data change
  // the profile without announcing it as loaded again.
  expect([session.profile.personal.lastName, onProfile.mock.calls.length]).toEqual(["Holm", 1]);
});

test.each<[why: string, lose: () => void]>([
  ["got lost", () => vi.advanceTimersByTime(30_000)],
  ["can't be had now", () => backend.refuse("GETUSERINFO", "3")],
])("a profile that %s is requested again, and listeners get it like any other", async (_, lose) => {
  await logIn();
  backend.takeSent();
  lose();
  // Both cases get the pause of 5000 ms for a missing answer. After a refusal that counts as a
  // decision, it would be 30,000 ms.
  await pass(5000);
  const [again] = backend.takeSent();
  const heard: [string, boolean][] = [];
  const stop = backend.answers.addListener(({ rid }) => heard.push([rid, session.isProfileLoaded]));
  loadProfile(again?.rid);
  stop();
  // Listeners that hear of the profile may read the session at once, so it has to be loaded by
  // then.
  expect(heard.at(-1)).toEqual(["GETUSERINFO", true]);
});

test("the rates are asked for again once the player's accounts are known, and only then", async () => {
  await logIn();
  const askedFor = () =>
    backend.takeSent().flatMap(({ rid, params }) => (rid === "GET_RATES" ? [params] : []));
  const tellAccounts = () =>
    backend.answer("GET_CHILDREN_BALANCES", {
      details: ["EUR", "KZQ"].map((CurrencyId) => ({ ClientId: 7, CurrencyId, Balance: 5 })),
    });
  backend.answer("GET_RATES");
  loadProfile();
  expect(askedFor()).toEqual([{ currency_name_list: [] }]);
  tellAccounts();
  expect(askedFor()).toEqual([{ currency_name_list: ["EUR", "KZQ"] }]);
  backend.refuse("GET_RATES");
  expect(alertQueue.alerts).toEqual([]);
  session.reloadUserInfo();
  loadProfile();
  tellAccounts();
  // The one request comes from the reload itself. The accounts outlast a new profile, so hearing
  // of them again asks for no rates.
  expect(askedFor()).toHaveLength(1);
});

test("the player's accounts are asked for until there's an answer, ever more rarely", async () => {
  await logIn();
  loadProfile();
  backend.takeSent();
  const countAfter = async (ms: number) => {
    await pass(ms);
    return count("GET_CHILDREN_BALANCES");
  };
  backend.refuse("GET_CHILDREN_BALANCES");
  // The first pause is 5000 ms, so nothing leaves at 4900. The next one is 10,000 ms. An empty
  // list counts as an answer and ends the retries.
  expect([await countAfter(4900), await countAfter(100)]).toEqual([0, 1]);
  backend.refuse("GET_CHILDREN_BALANCES");
  expect([await countAfter(9900), await countAfter(100)]).toEqual([0, 1]);
  backend.answer("GET_CHILDREN_BALANCES", { details: [] });
  expect(await countAfter(60 * 60_000)).toBe(0);
});

test("a brand that shows regions by name learns the names", async () => {
  // Has to come before the login, which reads the brand's country to decide whether to ask for
  // regions.
  setCurrentFlavor("torbelan_de");
  await logIn();
  backend.answer("GET_CHILD_REGIONS", { details: [{ Alpha2Code: "BY", Name: "Bayern" }, {}] });
  expect([...session.childRegions]).toEqual([
    ["DE-BY", "Bayern"],
    ["DE-", ""],
  ]);
});

test("sends the push token after each profile, and when it changes", async () => {
  // Replaced by the controller's own listener once it subscribes. From then on, calling it acts as
  // a token change on the phone.
  let tell = (_token: string) => {};
  const pushToken = new PushTokenController(backend, session, (listener) => {
    tell = listener;
    return () => {};
  });
  pushToken.start();
  tell("A");
  await logIn();
  expect(count("STORE_FCM_TOKEN")).toBe(0);
  loadProfile();
  session.reloadUserInfo();
  loadProfile();
  expect(count("STORE_FCM_TOKEN")).toBe(2);
  tell("B");
  expect(backend.takeSent()).toEqual([
    {
      command: "store_fcm_token",
      params: { fcm_token: "B", source: "android", app_type: "reze" },
      rid: "STORE_FCM_TOKEN",
    },
  ]);
  session.logout();
  backend.answer("LOGOUT");
  tell("C");
  expect(count("STORE_FCM_TOKEN")).toBe(0);
  pushToken.dispose();
});
