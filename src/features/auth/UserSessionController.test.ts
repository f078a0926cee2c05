import { afterEach, beforeEach, expect, test, vi } from "vitest";
import type { JsonObject } from "@/core/backend/protocol";
import { setCurrentFlavor } from "@/core/brand/currentFlavor";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { appGate } from "@/core/navigation/appGate";
import { navigator, openPage, type RouteParams, settlePage } from "@/core/navigation/openPage";
import { whenAppIsOpen } from "@/core/navigation/whenAppIsOpen";
import { currentAuthToken } from "@/core/session/currentAuthToken";
import { currentCurrency } from "@/core/session/currentCurrency";
import { currentJwe } from "@/core/session/currentJwe";
import { currentUserId } from "@/core/session/currentUserId";
import type { Disposer } from "@/core/state/Disposer";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePhone } from "~tests/FakePhone";
import type { PlayerUpdate } from "./PlayerUpdate";
import { clearSessionValues } from "./sessionValues";
import { UserSessionController } from "./UserSessionController";

let backend: FakeBackend;
let session: UserSessionController;
let phone: FakePhone;
let opened: RouteParams[];
let heard: string[];
let stopHearing: Disposer;

const resetConnection = vi.fn();
const settle = () => vi.advanceTimersByTimeAsync(0);
const sent = () => backend.takeSent().map(({ command, rid }) => rid ?? command);
const alerts = () => alertQueue.alerts.map(({ title, subtitle }) => [title, subtitle].join(": "));

const answers = {
  login: { auth_token: "token", user_id: 7 },
  profile: { subid: "1", data: { profile: { 7: { id: 7, balance: 10.5, currency: "USD" } } } },
} satisfies Record<string, JsonObject>;

async function start() {
  session.start();
  await settle();
  backend.takeSent();
}

async function logIn(rememberMe = false) {
  await start();
  session.setRememberMe(rememberMe);
  session.loginWithCredentials("ann", "secret");
  backend.answer("LOGIN", answers.login);
  backend.answer("GETUSERINFO", answers.profile);
  await settle();
  backend.takeSent();
}

beforeEach(() => {
  backend = new FakeBackend();
  phone = new FakePhone();
  resetConnection.mockClear();
  session = new UserSessionController(
    backend,
    phone.preferences,
    phone.secureStore,
    resetConnection,
  );
  opened = [];
  vi.spyOn(navigator, "isReady").mockReturnValue(true);
  vi.spyOn(navigator, "canGoBack").mockReturnValue(false);
  vi.spyOn(navigator, "dispatch").mockImplementation((action) => {
    if (typeof action === "object") opened.push((action.payload as { params: RouteParams }).params);
  });
  heard = [];
  stopHearing = backend.answers.addListener(({ rid }) => heard.push(rid));
  session.follow({ onLogout: () => heard.push("forget") });
});

afterEach(() => {
  vi.restoreAllMocks();
  session.dispose();
  stopHearing();
});

test("a login makes the player known to the whole app and loads what belongs to them", async () => {
  await start();
  session.loginWithCredentials("ann", "secret", { loginType: 3 });
  expect([session.isLoading, backend.takeSent()[0]?.params]).toEqual([
    true,
    expect.objectContaining({ username: "ann", password: "secret", login_type: 3 }),
  ]);
  backend.answer("LOGIN", answers.login);
  expect([session.isLoading, session.isLoggedIn, session.isProfileLoaded]).toEqual([
    false,
    true,
    false,
  ]);
  expect(sent()).toEqual(["GET_JWE_INFO", "GETUSERINFO", "GET_CLIENT_INFO", "GET_RATES"]);

  backend.answer("GET_JWE_INFO", { details: { jwe: "chat" } });
  backend.answer("GETUSERINFO", answers.profile);
  expect(sent()).toEqual(["GET_CHILDREN_BALANCES", "SUBSCRIBE_USER_NOTIFICATIONS"]);
  backend.push("1", { profile: { 7: { balance: 99.9 } } });
  expect([currentUserId(), currentAuthToken(), currentJwe(), currentCurrency()]).toEqual([
    "7",
    "token",
    "chat",
    "USD",
  ]);
  expect([session.isProfileLoaded, String(session.profile.balance.balance)]).toEqual([
    true,
    "99.9",
  ]);
});

test("listeners get pushes for their own player only", async () => {
  const heard: PlayerUpdate[] = [];
  session.follow({ onUpdate: (update) => heard.push(update) });
  await logIn();
  const cashout = { 5: { amount: 3 } };
  backend.answer("SUBSCRIBE_USER_NOTIFICATIONS", { subid: "2", data: { 9: { Id: 1 } } });
  const push = () => {
    backend.push("2", { cashout });
    backend.push("1", { profile: { 7: { super_dud: { 6: {} }, dud_settlement: { 5: {} } } } });
    return heard.splice(0);
  };
  expect(heard.splice(0)).toEqual([{ messages: { 9: { Id: 1 } } }]);
  expect(push()).toEqual([
    { cashOuts: cashout, messages: { cashout } },
    { superDuds: { 6: {} }, settledDuds: { 5: {} } },
  ]);
  session.logout();
  backend.answer("LOGOUT");
  expect(push()).toEqual([]);
});

test.each<[why: string, errorCode: string, config: JsonObject, alert: string]>([
  ["any reason", "1002", {}, "USER.USER_ALERTS.ERROR_TITLE: refused"],
  ["a blocked account", "3122", {}, "USER.USER_ALERTS.ERROR_TITLE: LOGIN.ACCOUNT_BLOCKED"],
  [
    "a blocked account that can be unblocked",
    "3122",
    { features: { unlock_account_by_error: { enabled: true } } },
    "ACCOUNT_BLOCKED.ERROR_DIALOG.TITLE: ACCOUNT_BLOCKED.ERROR_DIALOG.SUB_TITLE",
  ],
])("a login refused for %s is explained", async (_, errorCode, config, alert) => {
  setSiteConfigJson(config);
  await start();
  session.loginWithCredentials("ann", "wrong");
  backend.refuse("LOGIN", errorCode);
  expect([session.isLoading, session.isLoggedIn, alerts()]).toEqual([false, false, [alert]]);
});

test("a login that needs a code from the phone goes on with the code, or not at all", async () => {
  await start();
  for (const code of [undefined, "1234"]) {
    session.loginWithCredentials("491701234567", "secret", { loginType: 3 });
    backend.takeSent();
    backend.refuse("LOGIN", "2472");
    expect([sent(), alerts()]).toEqual([["SEND_VERIFICATION_CODE_WITH_USERNAME"], []]);
    backend.answer("SEND_VERIFICATION_CODE_WITH_USERNAME");
    expect([session.isLoading, opened.at(-1)?.name]).toEqual([false, "SmsConfirmPage"]);
    // Players who look for the code in another app may lose the connection.
    backend.reconnect();
    await settle();
    expect([sent(), appGate.has("login")]).toEqual([[], true]);
    settlePage(opened.at(-1)?.ticket, code);
    await settle();
    expect(appGate.has("login")).toBe(code !== undefined);
  }
  const retries = backend.takeSent().map(({ params }) => params);
  expect(retries).toEqual([expect.objectContaining({ login_type: 3, confirmation_code: "1234" })]);
});

test("the second factor completes a login, even after a reconnect", async () => {
  await start();
  session.loginWithCredentials("ann", "secret");
  backend.answer("LOGIN", { ...answers.login, authentication_status: "4", qr_code_origin: "qr" });
  expect(opened).toEqual([
    expect.objectContaining({ name: "TwoFactorCodePage", arguments: { qrCodeOrigin: "qr" } }),
  ]);
  expect([session.isLoading, session.isLoggedIn]).toEqual([true, false]);
  backend.takeSent();
  backend.reconnect();
  expect(sent()).toEqual(["RESTORE_TEMPORARY_SESSION"]);
  session.completeLogin();
  expect([session.isLoggedIn, currentAuthToken()]).toEqual([true, "token"]);
});

test.each<[why: string, brand: string, forget: () => void]>([
  ["never does", "orventesk_dk", () => undefined],
  ["won't", "rivolo", () => backend.refuse("RESTORE_TEMPORARY_SESSION")],
])(
  "where the backend %s go on with the second step after a reconnect, the player has to log in again",
  async (_, brand, forget) => {
    setCurrentFlavor(brand);
    await start();
    session.loginWithCredentials("ann", "secret");
    backend.answer("LOGIN", { ...answers.login, authentication_status: 4 });
    const routes = [{ key: "first" }, { key: "code", params: opened[0] }];
    vi.spyOn(navigator, "getRootState").mockReturnValue({ routes } as never);
    backend.reconnect();
    forget();
    await settle();
    expect(alerts()).toEqual(["USER.USER_TOKEN_ERROR.TITLE: USER.USER_TOKEN_ERROR.DESCRIPTION"]);
    // The page for the code has closed, but without a logout.
    expect(navigator.dispatch).toHaveBeenLastCalledWith(expect.any(Function));
    expect([session.isLoading, appGate.has("login"), sent().includes("LOGOUT")]).toEqual([
      false,
      false,
      false,
    ]);
  },
);

test("a link that waits for the second factor opens its page after those of the login close", async () => {
  appGate.set("start", false);
  vi.mocked(navigator.canGoBack).mockReturnValue(true);
  const go = vi.mocked(navigator.dispatch).mockReturnValue();
  await start();
  session.loginWithCredentials("ann", "secret");
  backend.answer("LOGIN", { ...answers.login, authentication_status: 4 });
  whenAppIsOpen(() => openPage("ResultsMatchesPage"));
  backend.reconnect();
  backend.answer("RESTORE_TEMPORARY_SESSION");
  session.completeLogin();
  const last = go.mock.lastCall?.[0];
  expect(last).toMatchObject({ payload: { params: { name: "ResultsMatchesPage" } } });
});

test.each(["typed", "saved"])(
  "who leaves the second step of a login with a %s password is logged out, even after a reconnect",
  async (password) => {
    appGate.set("start", false);
    setSiteConfigJson({ login: { auto_login: { enabled: true } } });
    const login = { ...answers.login, authentication_status: 4 };
    if (password === "typed") {
      await start();
      session.loginWithCredentials("ann", "secret");
      backend.answer("LOGIN", login);
    } else {
      await logIn(true);
      backend.reconnect();
      backend.refuse("RESTORE_LOGIN");
      await settle();
      backend.answer("LOGIN_AFTER_RESTORE", login);
    }
    backend.reconnect();
    backend.answer("RESTORE_TEMPORARY_SESSION");
    const followLink = vi.fn();
    whenAppIsOpen(followLink);
    sent();
    settlePage(opened.at(-1)?.ticket, undefined);
    await settle();
    expect([sent(), followLink.mock.calls]).toEqual([["LOGOUT"], []]);
    backend.answer("LOGOUT");
    await settle();
    expect([session.isLoggedIn, session.profile.personal.id, phone.secrets.size]).toEqual([
      false,
      "",
      0,
    ]);
    expect(followLink).toHaveBeenCalledOnce();
  },
);

test("nobody follows a link as the player who is being logged out", async () => {
  appGate.set("start", false);
  await logIn();
  session.logout();
  expect(appGate.isOpen).toBe(false);
  backend.answer("LOGOUT");
  expect(appGate.isOpen).toBe(true);
});

test("a login whose answer is lost with one connection and the next is told, and can be tried again", async () => {
  await start();
  session.loginWithCredentials("ann", "secret");
  backend.reconnect();
  backend.reconnect();
  await settle();
  expect([session.isLoading, alerts()]).toEqual([
    false,
    ["USER.USER_ALERTS.ERROR_TITLE: USER.USER_ALERTS.NO_ANSWER"],
  ]);
});

test("only who wants to be remembered is, and the secrets lie in the keystore alone", async () => {
  await logIn(true);
  expect([...phone.secrets]).toEqual([
    ["user_token", "token"],
    ["username", "ann"],
    ["password", "secret"],
    ["login_type", ""],
  ]);
  expect([...phone.stored]).toEqual([["user_id", '"7"']]);
  session.setRememberMe(false);
  session.loginWithCredentials("ann", "secret");
  backend.answer("LOGIN", answers.login);
  await settle();
  expect([phone.secrets.size, phone.stored.size]).toEqual([0, 0]);
});

test.each<[what: string, secret: string, preferences: JsonObject, sent: string[]]>([
  ["a saved login", "old", { user_id: "7" }, ["RESTORE_LOGIN"]],
  ["a token from an earlier version", "", { user_id: "7", user_token: "old" }, ["RESTORE_LOGIN"]],
  ["no token", "", { user_id: "7" }, []],
])("the app starts with %s", async (_, secret, preferences, expected) => {
  if (secret) phone.secrets.set("user_token", secret);
  for (const [key, value] of Object.entries(preferences))
    phone.stored.set(key, JSON.stringify(value));
  session.start();
  await settle();
  expect([sent(), session.isLoading]).toEqual([expected, expected.length > 0]);
  if (expected.length === 0) return;
  backend.answer("RESTORE_LOGIN", { user_id: 7 });
  await settle();
  expect([session.isLoggedIn, session.rememberMe, currentAuthToken()]).toEqual([true, true, "old"]);
  expect([phone.secrets.get("user_token"), phone.stored.has("user_token")]).toEqual(["old", false]);
});

test("a reconnect restores the login without saving it, and a failed request doesn't end it", async () => {
  await logIn();
  backend.reconnect();
  expect(backend.takeSent()).toContainEqual({
    command: "restore_login",
    params: { auth_token: "token", user_id: "7" },
    rid: "RESTORE_LOGIN",
  });
  backend.fail("RESTORE_LOGIN");
  expect([session.isLoggedIn, session.profile.personal.id, session.isLoading]).toEqual([
    true,
    "7",
    false,
  ]);
  backend.reconnect();
  backend.answer("RESTORE_LOGIN", { ...answers.login, auth_token: "next" });
  await settle();
  expect([currentAuthToken(), phone.secrets.size, heard.includes("forget")]).toEqual([
    "next",
    0,
    false,
  ]);
});

test("a login that the backend no longer restores is over for everyone", async () => {
  await logIn(true);
  backend.reconnect();
  backend.refuse("RESTORE_LOGIN");
  await settle();
  expect([session.isLoggedIn, session.profile.personal.id, session.isLoading]).toEqual([
    false,
    "",
    false,
  ]);
  expect(heard).toContain("forget");
  expect(alerts()).toEqual(["ALERT_AUTO_LOGOUT.TITLE: ALERT_AUTO_LOGOUT.SUB_TITLE"]);
  expect(await session.readStayLoggedInCredentials()).toEqual({
    username: "ann",
    password: "secret",
  });
});

test("where the site wants it, the saved password takes the place of a refused token", async () => {
  setSiteConfigJson({ login: { auto_login: { enabled: true } } });
  await logIn(true);
  for (const outcome of ["in", "out"]) {
    backend.reconnect();
    backend.takeSent();
    backend.refuse("RESTORE_LOGIN");
    await settle();
    backend.refuse("DO_DUD", "1002");
    expect(sent()).toEqual(["LOGIN_AFTER_RESTORE"]);
    if (outcome === "in") backend.answer("LOGIN_AFTER_RESTORE", answers.login);
    else backend.refuse("LOGIN_AFTER_RESTORE");
    expect(session.isLoggedIn).toBe(outcome === "in");
  }
  expect(heard.filter((what) => what === "forget")).toHaveLength(1);
});

test.each<[how: string, end: () => void, alert: string[]]>([
  ["the backend agrees", () => backend.answer("LOGOUT"), []],
  [
    "the backend refuses",
    () => backend.refuse("LOGOUT"),
    ["USER.USER_ALERTS.ERROR_TITLE: USER.USER_ALERTS.SIGN_OUT_ERROR"],
  ],
  ["there is no connection", () => backend.fail("LOGOUT"), []],
  ["the connection breaks", () => backend.reconnect(), []],
  ["no answer comes", () => vi.advanceTimersByTime(30_000), []],
])("who logs out is logged out when %s", async (how, end, alert) => {
  await logIn(true);
  session.logout();
  await settle();
  expect([sent(), phone.secrets.size, phone.stored.size]).toEqual([["LOGOUT"], 0, 0]);
  // An answer in flight must not log the player in again.
  backend.answer("RESTORE_LOGIN", answers.login);
  end();
  await settle();
  // A late answer must not leave any data for the next player.
  backend.answer("GET_JWE_INFO", { details: { jwe: "chat" } });
  backend.answer("GET_CHILDREN_BALANCES", { details: [{ currency_id: "EUR", balance: 5 }] });
  expect([currentJwe(), session.profile.balance.wallets]).toEqual(["", []]);
  expect([session.isLoggedIn, session.isLoading, session.isLoggingOut]).toEqual([
    false,
    false,
    false,
  ]);
  expect([currentAuthToken(), phone.secrets.size, session.isProfileLoaded]).toEqual(["", 0, false]);
  expect(heard.filter((what) => what === "forget")).toHaveLength(1);
  // Unless the backend has confirmed the logout, it may still take the connection for this player's: the
  // next player needs a new one.
  expect(resetConnection).toHaveBeenCalledTimes(how === "the backend agrees" ? 0 : 1);
  expect(alerts()).toEqual(alert);
  expect(sent()).not.toContain("RESTORE_LOGIN");
});

test("a logout without an answer resets the connection, and a late answer doesn't log out the next player", async () => {
  await logIn();
  session.logout();
  expect(resetConnection).not.toHaveBeenCalled();
  vi.advanceTimersByTime(30_000);
  expect(resetConnection).toHaveBeenCalledOnce();
  session.loginWithCredentials("ben", "secret");
  backend.answer("LOGIN", { auth_token: "other", user_id: 8 });
  backend.answer("LOGOUT");
  expect([currentUserId(), session.isLoggedIn]).toEqual(["8", true]);
});

const sharedAccounts = { features: { unique_gaming_account: { enabled: true } } };
const push = (delta: JsonObject) => () => backend.push("1", { profile: { 7: delta } });
const auto = "ALERT_AUTO_LOGOUT.TITLE: ALERT_AUTO_LOGOUT.SUB_TITLE";

test.each<[why: string, config: JsonObject, cause: () => void, command: string[], alert: string[]]>(
  [
    ["another device", {}, push({ logout: true, logout_source: 5 }), ["LOGOUT"], [auto]],
    [
      "another device, where accounts are shared",
      sharedAccounts,
      push({ logout: true, logout_source: "5" }),
      [],
      [auto],
    ],
    ["a new password", {}, () => backend.answer("CHANGE_PASSWORD"), ["LOGOUT"], []],
  ],
)("%s ends the login once", async (_, config, cause, command, alert) => {
  await logIn();
  setSiteConfigJson(config);
  cause();
  cause();
  expect(sent().filter((name) => name !== "unsubscribe")).toEqual(command);
  if (command.length > 0) backend.refuse("LOGOUT");
  expect([session.isLoggedIn, alerts()]).toEqual([false, alert]);
  expect(heard.filter((what) => what === "forget")).toHaveLength(1);
});

const expired = "USER.USER_TOKEN_ERROR.TITLE: USER.USER_TOKEN_ERROR.DESCRIPTION";
const excluded = "USER.USER_ALERTS.EXCLUDED.TITLE: USER.USER_ALERTS.EXCLUDED.SUB_TITLE";
const timeIsUp = "USER.USER_ALERTS.END_TIME_LIMIT.TITLE: refused";
const refuseRequest = () => backend.refuse("DO_DUD", "1002");
const answerCheck = (code: string) => () => backend.refuse("CHECK_LOGIN", code);

test.each<[why: string, cause: () => void, answer: () => void, alert: string]>([
  ["an exclusion", push({ logout: true }), answerCheck("2008"), excluded],
  ["an exclusion, unheard of", refuseRequest, answerCheck("2008"), excluded],
  ["a limit", push({ logout: true, logout_source: 10 }), answerCheck("3109"), timeIsUp],
  ["nobody knows what", push({ logout: true }), () => backend.answer("CHECK_LOGIN"), auto],
  ["a token that has expired", refuseRequest, answerCheck("1002"), expired],
  [
    "an exclusion, with the connection",
    push({ logout: true }),
    () => {
      backend.reconnect();
      backend.refuse("CHECK_LOGIN", "2008");
    },
    excluded,
  ],
])("a login ended by %s: players read why", async (_, cause, answer, alert) => {
  await logIn(true);
  cause();
  cause();
  expect(sent().filter((name) => name !== "unsubscribe")).toEqual(["CHECK_LOGIN"]);
  await settle();
  expect([phone.secrets.size, alerts()]).toEqual([0, []]);
  answer();
  backend.answer("LOGOUT");
  await settle();
  expect([session.isLoggedIn, session.isLoading, alerts()]).toEqual([false, false, [alert]]);
  expect(sent()).not.toContain("RESTORE_LOGIN");
});

test("who opens the app when their time is up reads so, and is let in another day", async () => {
  await logIn(true);
  session.dispose();
  clearSessionValues();
  session = new UserSessionController(backend, phone.preferences, phone.secureStore);
  await start();
  backend.refuse("RESTORE_LOGIN", "3109");
  await settle();
  expect([session.isLoggedIn, alerts(), phone.secrets.size]).toEqual([false, [timeIsUp], 4]);
});

test("where accounts are shared, only the latest login's answer counts", async () => {
  setSiteConfigJson(sharedAccounts);
  await start();
  session.loginWithCredentials("ann", "first");
  session.loginWithCredentials("ann", "second");
  const [first = "", second = ""] = sent();
  expect(Number(second.split("_").at(-1)) - Number(first.split("_").at(-1))).toBe(1);
  backend.answer(first, answers.login);
  expect([heard, session.isLoggedIn]).toEqual([[first], false]);
  backend.answer(second, answers.login);
  expect([heard.at(-1), session.isLoggedIn]).toEqual(["LOGIN", true]);
});

test("a player stays restricted until the backend lifts it", async () => {
  await logIn();
  session.checkClientRestriction();
  backend.push("1", { profile: { 7: { is_client_restricted: true } } });
  expect([session.isClientRestricted, sent()]).toEqual([false, []]);
  setSiteConfigJson(sharedAccounts);
  backend.push("1", { profile: { 7: { is_client_restricted: true } } });
  session.checkClientRestriction();
  const [check = ""] = sent();
  backend.push("1", { profile: { 7: { is_client_restricted: "no" } } });
  expect(session.isClientRestricted).toBe(true);
  backend.answer(check, { data: { profile: { 7: { is_client_restricted: false } } } });
  expect(session.isClientRestricted).toBe(false);
});

test("an account of another site is linked with the code that its owner got", async () => {
  setSiteConfigJson(sharedAccounts);
  await start();
  session.loginWithCredentials("ann", "secret", { loginType: 1 });
  const [first = ""] = sent();
  backend.answer(first, { details: [{ Key: "EmailValidation", checkEmail: "a***@post.test" }] });
  expect([session.isLoading, alerts(), opened.map((page) => page.arguments)]).toEqual([
    false,
    [],
    [{ contact: "a***@post.test", login: "ann" }],
  ]);
  settlePage(opened[0]?.ticket, "0042");
  await settle();
  expect(backend.sent[0]?.params).toMatchObject({
    username: "ann",
    password: "secret",
    login_type: 1,
    mapping_verification_code: "0042",
  });
});
