/*
 * Drives the whole login page with a real session over a fake backend and phone, for brands that
 * differ in how players log in. `open` starts the session and renders the page; the tests then
 * type, submit and look at the request that was sent. Saved logins are put into the phone's
 * secrets before `open`, since the form fills them in when it appears. Fields and buttons are
 * found by their translation keys.
 */
import { act, fireEvent, screen } from "@testing-library/react";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { setCurrentFlavor } from "@/core/brand/currentFlavor";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePhone } from "~tests/FakePhone";
import { renderWith } from "~tests/renderWith";
import { watchPages } from "~tests/watchPages";
import { UserSessionController } from "../UserSessionController";
import { LoginPage } from "./LoginPage";

let backend: FakeBackend;
let phone: FakePhone;
let session: UserSessionController;

const close = vi.fn();

async function open() {
  session.start();
  renderWith([session], <LoginPage name="LoginPage" arguments={undefined} close={close} />);
  await act(() => vi.advanceTimersByTimeAsync(0));
  // Drops the requests sent while opening, so that `sentLogin` finds what the test itself has
  // caused.
  backend.takeSent();
}

const field = (label: string) => screen.getByLabelText<HTMLInputElement>(label);
/**
 * Replaces the whole value at once instead of adding to it.
 */
const type = (label: string, value: string) =>
  fireEvent.change(field(label), { target: { value } });
const submit = () => fireEvent.keyDown(field("LOGIN.INPUTS.PASSWORD"), { key: "Enter" });
/**
 * Takes the requests out of the backend, so a second call doesn't find the same login again.
 * Without a login it returns undefined.
 */
const sentLogin = () => backend.takeSent().find(({ command }) => command === "login")?.params;

beforeEach(() => {
  backend = new FakeBackend();
  phone = new FakePhone();
  // The phone remembers a player, but has no token to restore the login.
  phone.preferences.save("user_id", "7");
  session = new UserSessionController(backend, phone.preferences, phone.secureStore);
});

afterEach(() => {
  session.dispose();
  // Analytics of typing are debounced.
  vi.runOnlyPendingTimers();
  vi.clearAllMocks();
});

const email = "LOGIN.TYPE.EMAIL";
const username = "LOGIN.TYPE.USERNAME";
const phoneNumber = "LOGIN.TYPE.PHONE";

// Phone numbers are reduced to digits and sent with the country code but without the plus: "a712b"
// becomes 255712. In the Brazilian row, 119123456789 remains after the +55; it is cut to 11
// digits, which gives 5511912345678. A username loses the spaces around it, and "rivolo" sends no
// login type.
test.each([
  ["rivolo", [], "LOGIN.INPUTS.EMAIL", "Ann@x.y", "Ann@x.y", undefined],
  ["rivolo_br", [], email, "ann@x.y", "ann@x.y", 2],
  ["rivolo_br", [username], "LOGIN.INPUTS.USERNAME", " ann ", "ann", 1],
  [
    "rivolo_br",
    [phoneNumber],
    "LOGIN.INPUTS.PHONE +55",
    "+55 (11) 91234-56789",
    "5511912345678",
    3,
  ],
  ["plandoviro", [], "LOGIN.INPUTS.PHONE +255", "a712b", "255712", 3],
])(
  "%s, %j: what is typed under %s as %j logs in %j",
  async (brand, tabs, label, typed, name, loginType) => {
    setCurrentFlavor(brand);
    await open();
    for (const tab of tabs) fireEvent.click(screen.getByRole("tab", { name: tab }));
    type(label, typed);
    type("LOGIN.INPUTS.PASSWORD", " ");
    submit();
    // Unlike the username, the password isn't trimmed: a single space is sent as it is.
    expect(sentLogin()).toMatchObject({ username: name, password: " ", login_type: loginType });
  },
);

test.each([
  ["rivolo", "LOGIN.INPUTS.EMAIL", "ann@x.y", "ann@x.y"],
  ["plandoviro", "LOGIN.INPUTS.PHONE +255", "712345678", "+255712345678"],
])("%s: what is typed under %s goes along to a forgotten password", async (...given) => {
  const [brand, label, typed, contact] = given;
  setCurrentFlavor(brand);
  setSiteConfigJson({ features: { reset_password: { email: { enabled: true } } } });
  const { opened } = watchPages();
  await open();
  type(label, typed);
  fireEvent.click(screen.getByText("LOGIN.BUTTONS.FORGOT_PASSWORD"));
  // Here the phone number keeps its plus, unlike in the login request.
  expect(opened).toMatchObject([{ name: "ForgotPasswordPage", arguments: { contact } }]);
});

test("a field that was left empty says so and gets the focus", async () => {
  await open();
  type("LOGIN.INPUTS.EMAIL", "ann");
  submit();
  expect(sentLogin()).toBeUndefined();
  // "ann" is no complete address, but the field isn't empty, so the password is the one that is
  // reported as missing.
  expect(document.activeElement).toBe(field("LOGIN.INPUTS.PASSWORD"));
  screen.getByText("LOGIN.PASSWORD_ERRORS.REQUIRED");
  expect(screen.queryByText("LOGIN.EMAIL_ERRORS.REQUIRED")).toBeNull();
});

// A username saved without a password fills in nothing. "pellavo_ci" opens with the phone number,
// so "ann" doesn't show there, though the password does. "plandoviro" asks for a phone number, and
// fills in neither.
test.each([
  ["rivolo", { username: "ann", password: "secret" }, ["ann", "secret"]],
  ["rivolo", { username: "ann" }, ["", ""]],
  ["pellavo_ci", { username: "ann", password: "secret" }, ["", "secret"]],
  ["plandoviro", { username: "ann", password: "secret" }, ["", ""]],
])("%s fills in %j as %j", async (brand, saved, expected) => {
  setCurrentFlavor(brand);
  for (const [key, value] of Object.entries(saved)) phone.secrets.set(key, value);
  await open();
  const inputs = [...document.querySelectorAll("input")];
  expect(inputs.map(({ value }) => value)).toEqual(expected);
});

// The country code is taken off for display and put back when sending: 5511912345678 shows as
// 11912345678, and 2250712345 as 0712345. The type is stored as text but sent as a number.
test.each([
  ["rivolo_br", "5511912345678", 3, "11912345678"],
  ["rivolo_br", "ann", 1, "ann"],
  ["pellavo_ci", "2250712345", 3, "0712345"],
  ["pellavo_ci", "ann", 1, "ann"],
])(
  "%s: the saved login %j of type %i comes back as it was typed",
  async (brand, name, code, typed) => {
    setCurrentFlavor(brand);
    const saved = { username: name, password: "secret", login_type: `${code}` };
    for (const [key, value] of Object.entries(saved)) phone.secrets.set(key, value);
    await open();
    expect(document.querySelector("input")?.value).toBe(typed);
    submit();
    expect(sentLogin()).toMatchObject({ username: name, password: "secret", login_type: code });
  },
);

test("nobody gets to read a saved password, not even with a letter more", async () => {
  phone.secrets.set("username", "ann").set("password", "secret");
  await open();
  const eye = () => screen.queryByRole("button", { name: "FIELDS.SHOW_PASSWORD" });
  const hasEye = [eye() !== null];
  for (const text of ["secretx", "", "x"]) {
    type("LOGIN.INPUTS.PASSWORD", text);
    hasEye.push(eye() !== null);
  }
  // In order: the saved password, the same with a letter added, the emptied field, and a new text.
  // Emptying the field is what brings the button back, as nothing of the saved password is left
  // then.
  expect(hasEye).toEqual([false, false, true, true]);
});

test("each way to log in keeps what was typed for it", async () => {
  setCurrentFlavor("pellavo_ci");
  phone.secrets.set("username", "saved").set("password", "secret");
  await open();
  const shown = [];
  type("LOGIN.INPUTS.PHONE +225", "12");
  for (const tab of [username, phoneNumber, username]) {
    fireEvent.click(screen.getByRole("tab", { name: tab }));
    // Read before typing, so the first visit to the username shows the saved one, and "abc"
    // doesn't appear until the second visit.
    shown.push(document.querySelector("input")?.value);
    if (tab === username) type("LOGIN.INPUTS.USERNAME", "abc");
  }
  expect(shown).toEqual(["saved", "12", "abc"]);
});

test.each([
  ["rivolo", "LOGIN.INPUTS.EMAIL"],
  ["plandoviro", "LOGIN.INPUTS.PHONE +255"],
])(
  "%s: the player whom the phone remembers doesn't come back while somebody types",
  async (...given) => {
    const [brand, label] = given;
    setCurrentFlavor(brand);
    phone.secrets.set("user_token", "old");
    await open();
    // The first attempt to restore the login fails, but the token is still there. Ten seconds
    // leave time for another attempt, and even an answer after that must not log the old player
    // in.
    backend.fail("RESTORE_LOGIN");
    type(label, "5");
    await act(() => vi.advanceTimersByTimeAsync(10_000));
    act(() => backend.answer("RESTORE_LOGIN"));
    expect([session.isLoggedIn, close.mock.calls]).toEqual([false, []]);
  },
);

test("a slow logout neither closes the login page for the next player nor blocks it", async () => {
  session.start();
  session.loginWithToken({ userId: "7", authToken: "old" });
  // Completes the login of player 7, so that there is somebody to log out.
  backend.answer("RESTORE_LOGIN");
  session.logout();
  // Rendered directly rather than through `open`, because the session is already running and its
  // logout is still unanswered.
  renderWith([session], <LoginPage name="LoginPage" arguments={undefined} close={close} />);
  type("LOGIN.INPUTS.EMAIL", "ben");
  type("LOGIN.INPUTS.PASSWORD", "secret");
  submit();
  expect(sentLogin()).toMatchObject({ username: "ben" });
  type("LOGIN.INPUTS.EMAIL", "benn");
  act(() => backend.answer("LOGOUT"));
  // The late answer belongs to player 7's logout. Ben's login is still under way, even though the
  // email was edited after it was sent.
  expect([session.isLoading, close.mock.calls]).toEqual([true, []]);
});

test("the page closes as soon as the player is logged in, and not before the second step", async () => {
  await open();
  type("LOGIN.INPUTS.EMAIL", "ann");
  type("LOGIN.INPUTS.PASSWORD", "secret");
  submit();
  const login = { auth_token: "token", user_id: 7 };
  // An answer with this status already carries a token, yet the player isn't logged in until
  // `completeLogin`.
  act(() => backend.answer("LOGIN", { ...login, authentication_status: 4 }));
  expect(close).not.toHaveBeenCalled();
  act(() => session.completeLogin());
  expect(close.mock.calls).toEqual([["loggedIn"]]);
});
