/*
 * Tests the two settings pages with a logged-in player whose profile each test chooses. `logIn`
 * plays the backend's part, then the test starts the controller it needs and renders the page.
 * Both tests end on a request that must not be sent: one after a cancelled password, the other for
 * an account without a phone number.
 */
import { act, fireEvent, screen } from "@testing-library/react";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import type { JsonObject } from "@/core/backend/protocol";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { alertQueue } from "@/core/feedback/AlertQueue";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePhone } from "~tests/FakePhone";
import { renderWith } from "~tests/renderWith";
import { ConfirmationTypesController } from "../codes/ConfirmationTypesController";
import { TwoFactorController } from "../codes/TwoFactorController";
import { clearSessionValues } from "../sessionValues";
import { UserSessionController } from "../UserSessionController";
import { SmsConfirmationPage } from "./SmsConfirmationPage";
import { TwoFactorSettingsPage } from "./TwoFactorSettingsPage";

let backend: FakeBackend;
let session: UserSessionController;

const sent = () => backend.takeSent().map(({ command }) => command);
const tap = (name: string) => fireEvent.click(screen.getByRole("button", { name }));

/**
 * The order matters: the session starts and settles first, and each answer needs its request to be
 * waiting.
 */
async function logIn(profile: JsonObject) {
  session.start();
  await vi.advanceTimersByTimeAsync(0);
  session.loginWithCredentials("ann", "secret");
  backend.answer("LOGIN", { auth_token: "token", user_id: 7 });
  // The profile is filed under the same id, 7, that the login answered with. The fields of the
  // test are added to it.
  backend.answer("GETUSERINFO", { subid: "1", data: { profile: { 7: { id: 7, ...profile } } } });
}

beforeEach(() => {
  backend = new FakeBackend();
  const { preferences, secureStore } = new FakePhone();
  session = new UserSessionController(backend, preferences, secureStore);
});

afterEach(() => {
  session.dispose();
  // These values belong to the whole app, not to the session object, so disposing of that doesn't
  // reset them.
  clearSessionValues();
  // Runs what is still scheduled, so no timer of this test fires in the next.
  vi.runOnlyPendingTimers();
});

test("who wants to switch codes off has to give the password, and may keep them", async () => {
  await logIn({ is_two_factor_authentication_enabled: true });
  const twoFactor = new TwoFactorController(backend, "this phone", session);
  twoFactor.start();
  renderWith([session, twoFactor], <TwoFactorSettingsPage />);
  const texts = "USER.USER_PAGE.TWO_FACTOR_AUTHENTICATION";
  const field = () => screen.getByLabelText(`${texts}.LABEL_ENTER_PASSWORD`);
  // The profile has the second factor on, so this tap asks for the password instead of starting a
  // setup.
  fireEvent.click(screen.getByRole("switch"));
  // Drops the requests so far; the last check then covers only what follows.
  backend.takeSent();
  // Enter gets past the disabled button and has to show the error for the empty field.
  fireEvent.keyDown(field(), { key: "Enter" });
  screen.getByText(`${texts}.ERROR_EMPTY_PASSWORD`);
  fireEvent.change(field(), { target: { value: "wrong" } });
  tap(`${texts}.ACTION_CANCEL`);
  // Opens the password field a second time: "wrong" must be gone, and neither Enter nor Cancel may
  // have sent a request.
  fireEvent.click(screen.getByRole("switch"));
  expect([field(), sent()]).toEqual([expect.objectContaining({ value: "" }), []]);
  twoFactor.dispose();
});

test("only actions of the site can be chosen, and not before the phone is known", async () => {
  const on = { enabled: true };
  // Two actions are switched on for the site, which is why two checkboxes are expected below.
  const sms_confirmation = { ...on, values: { login: on, withdrawal: on } };
  const security = { values: { sms_confirmation } };
  setSiteConfigJson({ options: { user_profile_settings: { security } } });
  await logIn({ phone: "" });
  const types = new ConfirmationTypesController(backend, session);
  types.start();
  renderWith([session, types], <SmsConfirmationPage />);
  // The rows appear only after this answer, since the page counts as empty until the saved types
  // are known.
  act(() =>
    backend.answer("GET_CLIENT_CONFIRMATION_TYPES", { details: { ConfirmationTypes: [3] } }),
  );
  const [login] = screen.getAllByRole("checkbox");
  expect(screen.getAllByRole("checkbox")).toHaveLength(2);
  // Save is enabled only when there are changes, so one type has to be toggled first.
  if (login) fireEvent.click(login);
  backend.takeSent();
  tap("GENERAL.SAVE");
  // With the phone "", Save sends nothing and puts one alert about the number in the queue.
  expect([sent(), alertQueue.alerts.map(({ title }) => title)]).toEqual([
    [],
    ["USER.SMS_CONFIRMATION.PHONE_ALERT.TITLE"],
  ]);
  types.dispose();
});
