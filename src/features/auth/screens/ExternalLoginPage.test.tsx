/*
 * Checks which messages from the partner's web page may log a player in, and when that page may be
 * loaded at all. `hear` renders the page, delivers one message as if sent from a given address,
 * and returns the addresses the frame has started to load. The session is real except for
 * `loginWithToken`, which is replaced by a spy, so tests look at its calls, at `close` and at the
 * partner's host in the site config.
 */
import { act } from "@testing-library/react";
import { beforeEach, expect, type MockInstance, test, vi } from "vitest";
import type { Json } from "@/core/backend/protocol";
import { setSiteConfigJson, siteConfig } from "@/core/config/siteConfig";
import { webPlaces } from "@/core/config/webPlaces";
import { receiveFrameMessage } from "@/core/platform/receiveFrameMessage";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePhone } from "~tests/FakePhone";
import { FakePlayer } from "~tests/FakePlayer";
import { renderWith } from "~tests/renderWith";
import { watchWebFrame } from "~tests/watchWebFrame";
import { BrowsingDataController } from "../BrowsingDataController";
import { UserSessionController } from "../UserSessionController";
import { ExternalLoginPage } from "./ExternalLoginPage";

const close = vi.fn();
const data = { auth_token: "secret", user_id: 123, available_domain: "https://two.test" };
const login = { type: "AUTH_SUCCESS", data };

let backend: FakeBackend;
let session: UserSessionController;
let player: FakePlayer & { playerId: string };
let traces: BrowsingDataController;
const clearBrowsingData = vi.fn(async () => {});
let loginWithToken: MockInstance<UserSessionController["loginWithToken"]>;

beforeEach(() => {
  const phone = new FakePhone();
  // The phone remembers player 7 along with a token, so a started session has a login to restore.
  phone.preferences.save("user_id", "7");
  phone.secrets.set("user_token", "old");
  backend = new FakeBackend();
  session = new UserSessionController(backend, phone.preferences, phone.secureStore);
  // The spy does nothing but record, so a login that is accepted here changes nothing in the
  // session.
  loginWithToken = vi.spyOn(session, "loginWithToken").mockReturnValue();
  player = Object.assign(new FakePlayer(), { playerId: "" });
  traces = new BrowsingDataController(player, phone.preferences, {
    deletePagePhotos() {},
    clearBrowsingData,
  });
  setSiteConfigJson({ partner: { base_url: { android: "brand.test" } } });
  // Vitest runs the returned function after each test. `close` and `clearBrowsingData` are shared
  // by all tests, so their recorded calls have to be cleared.
  return () => {
    session.dispose();
    vi.restoreAllMocks();
    vi.clearAllMocks();
  };
});

/** Sends a message to the frame, as a page at this address would. */
async function hear(sender: string, value: Json, name = "authCallback") {
  const frame = watchWebFrame();
  renderWith(
    [session, traces],
    <ExternalLoginPage name="ExternalLoginPage" arguments={undefined} close={close} />,
  );
  await act(() => vi.advanceTimersByTimeAsync(300));
  // Without a frame there are no props, and the message is dropped. That is the case while old
  // browsing data is being cleared, or when the address is refused.
  if (frame.props) receiveFrameMessage(JSON.stringify({ name, value }), sender, frame.props, {});
  // This is the frame's own list, not a snapshot: it still grows when the frame starts after this
  // function has returned.
  return frame.started;
}

test.each([
  ["https://two.test", "two.test"],
  ["http://two.test", "two.test"],
  ["two.test", "two.test"],
])("the login page hands over a login, and the site of %s", async (available_domain, host) => {
  const message = { ...login, data: { ...data, available_domain } };
  expect(await hear("https://brand.test/done", message)).toEqual(["https://brand.test/login"]);
  // The number 123 from the message arrives as the text "123".
  expect(loginWithToken.mock.calls).toEqual([[{ authToken: "secret", userId: "123" }]]);
  expect(siteConfig().partner.baseUrl).toBe(host);
  expect(close).toHaveBeenCalledOnce();
});

const own = "https://brand.test/login";

// The first five rows send a valid login from a wrong address. The others come from the login page
// itself, so it is their name or content alone that gets them refused.
test.each<[what: string, sender: string, message: Json, name?: string]>([
  ["another site", "https://evil.test/?https://brand.test/login", login],
  ["a host below", "https://x.brand.test/login", login],
  ["a look-alike", "https://brand.test.evil.test/login", login],
  ["a host hidden behind ours", "https://brand.test@evil.test/login", login],
  ["an unencrypted page", "http://brand.test/login", login],
  ["a message of another name", own, login, "auth"],
  ["a message of another type", own, { ...login, type: "AUTH_FAILED" }],
  ["a message without data", own, { type: "AUTH_SUCCESS" }],
  ["no message", own, null],
  ["a token that is no text", own, { ...login, data: { ...data, auth_token: 1 } }],
  ["a login of nobody", own, { ...login, data: { ...data, user_id: null } }],
  ...["", "two.test/path", "a@two.test", "two.test?x", "https://https://two.test", 'two"test'].map(
    (available_domain): [string, string, Json] => [
      `"${available_domain}" in place of a host`,
      own,
      { ...login, data: { ...data, available_domain } },
    ],
  ),
])("%s logs nobody in", async (_, sender, message, name) => {
  await hear(sender, message, name);
  // Joins the calls of both mocks, so one empty list proves that neither was called.
  expect([loginWithToken, close].flatMap(({ mock }) => mock.calls)).toEqual([]);
  expect(siteConfig().partner.baseUrl).toBe("brand.test");
});

test("whoever logs in right after a logout isn't taken for the last player", async () => {
  player.playerId = "7";
  traces.start();
  await vi.advanceTimersByTimeAsync(2000);
  player.playerId = "";
  player.forget();
  const started = await hear(own, null);
  // Player 7's data is still waiting to be cleared, so the skeleton is shown and no frame has
  // started. Two seconds later the data was cleared once and the frame has started once.
  expect([started.length, clearBrowsingData.mock.calls.length]).toEqual([0, 0]);
  await act(() => vi.advanceTimersByTimeAsync(2000));
  expect([started.length, clearBrowsingData.mock.calls.length]).toEqual([1, 1]);
  traces.dispose();
});

test("the player whom the phone remembers doesn't come back while somebody logs in there", async () => {
  session.start();
  await vi.advanceTimersByTimeAsync(0);
  await hear(own, null);
  // The answer for player 7 comes while the page is open. The page has told the session to expect
  // a newcomer, so the answer must neither log player 7 in nor close the page.
  act(() => backend.answer("RESTORE_LOGIN"));
  expect([session.isLoggedIn, close.mock.calls]).toEqual([false, []]);
  session.dispose();
});

test("a login page without encryption isn't shown", async () => {
  // This address takes precedence over the partner's site. As it isn't HTTPS, the page passes on
  // an empty address, and even a message from that same address has no effect.
  vi.spyOn(webPlaces, "externalLoginUrl", "get").mockReturnValue("http://login.test/");
  expect(await hear("http://login.test/", login)).toEqual([]);
  expect(loginWithToken).not.toHaveBeenCalled();
});
