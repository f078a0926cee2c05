/*
 * Checks that of two identity checks asked for at nearly the same time only one begins. Real
 * session, verification and SDK controllers share one fake backend and one fake player, so a
 * request stays open until a test answers it by its `rid`, and taps and answers can be interleaved
 * at will. Pages that open are listed in `pages.opened` and checks by camera in `checks.begun`, so
 * both lists together show whether a second check has begun.
 */
import { act, cleanup, fireEvent, screen } from "@testing-library/react";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import * as closing from "@/core/navigation/closePage";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { FakeBackend } from "~tests/FakeBackend";
import { FakeIdentityChecks } from "~tests/FakeIdentityChecks";
import { FakePhone } from "~tests/FakePhone";
import { FakePlayer } from "~tests/FakePlayer";
import { renderWith } from "~tests/renderWith";
import { watchPages } from "~tests/watchPages";
import { IdentitySdkController } from "../gate/IdentitySdkController";
import { VerificationController } from "../VerificationController";
import { ProviderRows } from "./components/ProviderRows";
import { SignicatStatusBar } from "./components/SignicatStatusBar";

const form = "USER.USER_PAGE.VERIFY_WITH_DIIA_BUTTON";
const camera = "USER.USER_PAGE.SUM_SUB_VERIFICATION";

const on = { enabled: true };

let backend: FakeBackend;
let player: FakePlayer;
let checks: FakeIdentityChecks;
let controllers: readonly [UserSessionController, VerificationController, IdentitySdkController];

const pass = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms));

beforeEach(() => {
  vi.spyOn(closing, "closePage").mockReturnValue();
  backend = new FakeBackend();
  player = new FakePlayer();
  checks = new FakeIdentityChecks();
  const { preferences, secureStore } = new FakePhone();
  const identity = new IdentitySdkController(backend, player, checks.open);
  // Asks the SDK controller at each call, so the verification controller also notices a check by
  // camera that starts after both were built.
  const isCameraBusy = () => identity.isRunning;
  controllers = [
    new UserSessionController(backend, preferences, secureStore),
    new VerificationController(backend, player, () => false, isCameraBusy),
    identity,
  ];
  // Reads the player's profile at each access. A fixed value would keep the profile of this
  // moment, before a test has called `load`.
  vi.spyOn(controllers[0], "profile", "get").mockImplementation(() => player.profile);
});

afterEach(async () => {
  cleanup();
  for (const controller of controllers) controller.dispose();
  // Runs the timers that are due within five seconds of the disposal, so they can't fire during
  // the next test.
  await pass(5000);
});

test.each([
  [form, camera],
  [camera, form],
])("while the way to %s is long, a tap on %s begins no second check", async (...taps) => {
  const documents = { ...on, values: { dia: on, sumsub: on } };
  setSiteConfigJson({ options: { user_profile_settings: { documents } } });
  // For step 37 in state 5, `isIdentityCheckOpen` is true.
  player.load({ id: 1, is_verified: false, active_step: 37, active_step_state: 5 });
  const pages = watchPages();
  renderWith(controllers, <ProviderRows />);
  for (const title of taps) {
    fireEvent.click(screen.getByText(title));
    await pass(10);
  }
  // Both answers come in the same order, whichever row was tapped first, so in one of the two
  // cases the first answer isn't the one for the first tap.
  backend.answer("SEND_DIA_VERIFICATION", { details: { Url: "https://check.test/" } });
  backend.answer("GET_SUM_SUB_ACCESS_TOKEN_1", { details: { AccessToken: "token" } });
  await pass(10);
  expect(pages.opened.length + checks.begun.length).toBe(1);
});

test("a camera check that the wallet began meanwhile is the only one", async () => {
  player.load({ id: 1, active_step_state: 5 });
  const pages = watchPages();
  const [, { providers }, identity] = controllers;
  // The link is asked for first, but the token is answered first and the camera check begins. The
  // link that arrives afterwards must open no page, and `pending` has to be cleared all the same.
  providers.requestIdNowLink();
  identity.accessToken();
  await pass(10);
  backend.answer("GET_SUM_SUB_ACCESS_TOKEN_1", { details: { AccessToken: "token" } });
  await pass(10);
  backend.answer("GET_KYC_ID_NOW_URL", { details: { url: "https://check.test/" } });
  expect([pages.opened.length, checks.begun.length, providers.pending]).toEqual([0, 1, undefined]);
});

test("above the page of a check, the strip leads to no other", async () => {
  setSiteConfigJson({
    options: { app_bar_verefication_enabled: on },
    features: { kyc_verification_codes: { active_step: 3 } },
  });
  // The profile is at step 3, the one that the configuration above names, so the strip is shown.
  player.load({ id: 1, active_step: 3, active_step_state: 5 });
  const pages = watchPages();
  renderWith(controllers, <SignicatStatusBar />);
  controllers[1].providers.requestLegitimuzLinks();
  const answer = { details: { Url: "https://check.test/" } };
  backend.answer("GET_SIGNICAT_BRAZIL_VERIFICATION_URLS", answer);
  await pass(10);
  fireEvent.click(screen.getByRole("button"));
  await pass(10);
  // The tap on the strip has added nothing, as the check's page is still open. Once that page has
  // closed, the same button opens the documents.
  expect(pages.opened.map(({ name }) => name)).toEqual(["VerificationFormPage"]);
  await act(() => pages.close("done"));
  fireEvent.click(screen.getByRole("button"));
  await pass(10);
  expect(pages.opened.at(-1)?.name).toBe("DocumentsPage");
});
