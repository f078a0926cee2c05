/*
 * Checks the registration by bank from the first page to the login, with the web frame replaced by
 * a recorder that the tests feed with addresses. They cover which address logs a player in, which
 * ones stay in the frame or go to the browser, and whether a registration survives a restart. Each
 * call of `open` makes a new controller on the same fake phone, so only what was stored there
 * carries over from one page to the next.
 */
import { act } from "@testing-library/react";
import { beforeEach, expect, type MockInstance, test, vi } from "vitest";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { webPlaces } from "@/core/config/webPlaces";
import { navigator } from "@/core/navigation/openPage";
import * as external from "@/core/platform/openExternalUrl";
import { setCurrentUserId } from "@/core/session/currentUserId";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePhone } from "~tests/FakePhone";
import { renderWith } from "~tests/renderWith";
import { watchPages } from "~tests/watchPages";
import { watchWebFrame } from "~tests/watchWebFrame";
import { BankRegistrationController } from "../web/BankRegistrationController";
import { RegistrationContinuePage } from "./RegistrationContinuePage";
import { RegistrationLinkPage } from "./RegistrationLinkPage";

const openOutside = vi.fn();
const close = vi.fn();
/**
 * The login data as the return address carries it. The tests attach it to other addresses too, so
 * that only the address itself can make the difference.
 */
const account = "AuthToken=secret&UserId=7";

let phone: FakePhone;
let session: UserSessionController;
let loginWithToken: MockInstance<UserSessionController["loginWithToken"]>;

/** Opens a page of the bank's registration, with a new controller, as after a restart of the app. */
async function open(which: "link" | "continue") {
  const frame = watchWebFrame();
  // Shares the preferences with earlier controllers of the same test; this is how a begun
  // registration is still known after the "restart".
  const bank = new BankRegistrationController(phone.preferences, session);
  const url = "https://go.bank.test/on?x=1";
  const view = renderWith(
    [bank, session],
    which === "link" ? (
      <RegistrationLinkPage
        name="RegistrationLinkPage"
        arguments={{ token: "t&1" }}
        close={close}
      />
    ) : (
      <RegistrationContinuePage name="RegistrationContinuePage" arguments={{ url }} close={close} />
    ),
  );
  await act(() => vi.advanceTimersByTimeAsync(300));
  // Plays a navigation inside the frame. The result tells whether the frame may load the address:
  // true loads it, false means that the app has dealt with it.
  const go = (address: string, isMainFrame = true) =>
    frame.props.onNavigate?.(address, isMainFrame);
  return { frame, go, leave: () => view.unmount() };
}

beforeEach(() => {
  phone = new FakePhone();
  session = new UserSessionController(new FakeBackend(), phone.preferences, phone.secureStore);
  // Replaces the real login, so the tests look only at whether it was called, and with what.
  loginWithToken = vi.spyOn(session, "loginWithToken").mockReturnValue();
  setSiteConfigJson({ partner: { base_url: { android: "brand.test" } } });
  vi.spyOn(navigator, "canGoBack").mockReturnValue(false);
  vi.spyOn(external, "openExternalUrl").mockImplementation(openOutside);
  // One host belongs into the frame, the other into the browser; the rows below rely on this
  // difference.
  vi.spyOn(webPlaces, "bankRegistration", "get").mockReturnValue(["go.bank.test"]);
  vi.spyOn(webPlaces, "bankRegistrationOutside", "get").mockReturnValue(["out.bank.test"]);
  // Vitest runs the returned function after each test. `openOutside` and `close` are shared by all
  // tests, so their calls have to be cleared, or they would count in the next one.
  return () => {
    session.dispose();
    vi.restoreAllMocks();
    vi.clearAllMocks();
  };
});

test("the bank's URL contains the return URL, and whoever comes back by that is logged in", async () => {
  const { frame, go } = await open("link");
  // Compares the parsed parameters, not the text. The token "t&1" holds an ampersand on purpose:
  // without encoding, it would fall apart into two parameters.
  const { origin, searchParams } = new URL(frame.started[0]!);
  expect([origin, Object.fromEntries(searchParams)]).toEqual([
    "https://onboarding.brand.test",
    { grevakToken: "t&1", deviceType: "Mobile", returnUrl: "https://brand.test", lang: "en" },
  ]);
  // The return address isn't loaded. Its query is read instead, and AuthToken and UserId become
  // the login.
  expect(go(`https://brand.test/?${account}`)).toBe(false);
  expect(loginWithToken.mock.calls.map(([login]) => login)).toEqual([
    { authToken: "secret", userId: "7" },
  ]);
  expect(close).toHaveBeenCalledOnce();
});

test.each<[what: string, address: string, loads: boolean, isMainFrame?: boolean]>([
  [
    "names our site as the way back",
    `https://b.test/?${account}&returnUrl=https://brand.test`,
    true,
  ],
  ["begins like our site", `https://brand.test.evil.test/?${account}`, true],
  ["hides its host behind ours", `https://brand.test@evil.test/?${account}`, true],
  ["is unencrypted", `http://brand.test/?${account}`, true],
  ["is a part of the page", `https://brand.test/?${account}`, true, false],
  ["belongs to the bank's app", `bank-app://brand.test/?${account}`, false],
  ["belongs into the browser", `https://out.bank.test/?${account}`, false],
])("an address that %s logs nobody in", async (_, address, loads, isMainFrame) => {
  const { go } = await open("link");
  expect(go(address, isMainFrame)).toBe(loads);
  // What the frame refuses has to reach the outside, unchanged and once; what it loads must not be
  // opened there as well.
  expect(openOutside.mock.calls.map(([url]) => url)).toEqual(loads ? [] : [address]);
  expect([loginWithToken, close].flatMap(({ mock }) => mock.calls)).toEqual([]);
});

test("a registration continues where the bank's app sends the player, even after a restart", async () => {
  const { opened } = watchPages();
  const first = await open("link");
  const back = "https://go.bank.test/on?x=1";
  // Encoded, because the address inside has a query of its own.
  first.go(`dud://app/registration/idin-continue?flowUri=${encodeURIComponent(back)}`);
  // The page opens asynchronously, so the test waits for it before it leaves the first one.
  await vi.waitFor(() => expect(opened.at(-1)?.arguments).toEqual({ url: back }));
  first.leave();
  const { go } = await open("continue");
  go(`https://brand.test/?${account}`);
  expect(loginWithToken).toHaveBeenCalledOnce();
});

// Each row puts the phone into a state where no login may follow, and names the pages that open
// instead.
test.each<[who: string, prepare: () => unknown, opens: readonly string[]]>([
  ["never began one", () => undefined, ["LoginPage"]],
  [
    "has finished theirs",
    async () => {
      const { go, leave } = await open("link");
      // The return address without login data already ends the registration, so a later one no
      // longer counts.
      go("https://brand.test/");
      leave();
    },
    ["LoginPage"],
  ],
  [
    "is logged in",
    async () => {
      // This registration was begun and not finished, so being logged in is the only thing that
      // prevents the login. No login page opens either.
      (await open("link")).leave();
      setCurrentUserId("1");
    },
    [],
  ],
])("a stranger's link logs in nobody who %s", async (_, prepare, opens) => {
  // Runs before the pages are watched, so that pages opened during the preparation don't count.
  await prepare();
  const { opened } = watchPages();
  const { go } = await open("continue");
  go(`https://brand.test/?${account}`);
  expect(loginWithToken).not.toHaveBeenCalled();
  expect(opened.map(({ name }) => name)).toEqual(opens);
});
