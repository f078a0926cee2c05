/*
 * Renders the views that lead to a provider's check, and the frame that shows its page, for
 * players at various steps and states. `show` builds the controllers, renders one view and reduces
 * it to button titles and text, so the tables of cases can compare short strings. The last test
 * calls the frame's callbacks by hand and watches which addresses load, open outside the app or
 * close the page.
 */
import { act, screen } from "@testing-library/react";
import type { ReactNode } from "react";
import { expect, test, vi } from "vitest";
import type { JsonObject } from "@/core/backend/protocol";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import * as outside from "@/core/platform/openExternalUrl";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePhone } from "~tests/FakePhone";
import { FakePlayer } from "~tests/FakePlayer";
import { renderWith } from "~tests/renderWith";
import { watchWebFrame } from "~tests/watchWebFrame";
import { IdentitySdkController } from "../gate/IdentitySdkController";
import { VerificationController } from "../VerificationController";
import { ProviderFrame } from "./components/ProviderFrame";
import { ProviderRows } from "./components/ProviderRows";
import { SignicatStatusBar } from "./components/SignicatStatusBar";
import { idNowErrorRedirectUrl, idNowSuccessRedirectUrl } from "./waysBack";

const on = { enabled: true };

/**
 * Reads buttons and text once, right after the first render, so later changes don't reach the
 * result. The fields of `profile` override the defaults, which is how a case makes the player
 * verified. The caller has to call `end`, which unmounts the view before it disposes of the
 * controllers that the view uses.
 */
function show(shown: ReactNode, profile: JsonObject) {
  const backend = new FakeBackend();
  const { preferences, secureStore } = new FakePhone();
  const session = new UserSessionController(backend, preferences, secureStore);
  const player = new FakePlayer();
  player.load({ id: 1, is_verified: false, ...profile });
  // Has to follow `load`, because the profile is read once here and not at each access.
  vi.spyOn(session, "profile", "get").mockReturnValue(player.profile);
  const verification = new VerificationController(backend, player, () => false);
  const identity = new IdentitySdkController(backend, player, vi.fn());
  const view = renderWith([session, verification, identity], shown);
  const buttons = screen.queryAllByRole("button").map((button) => {
    // Removes the row's subtitle and the common prefix of the keys.
    const title = button.textContent?.replace(/VERIFICATION\.BY.*|SIGNICAT\.ACTIVE.*/, "");
    const isDisabled = button.getAttribute("aria-disabled") === "true";
    // A disabled button gets a suffix, so `USER.USER_PAGE.VERIFY_WITH_DIIA_BUTTON` would become
    // `VERIFY_WITH_DIIA_BUTTON off`.
    return `${title?.replace("USER.USER_PAGE.", "")}${isDisabled ? " off" : ""}`;
  });
  const text = view.container.textContent ?? "";
  const end = () => {
    view.unmount();
    identity.dispose();
    verification.dispose();
    session.dispose();
  };
  return { buttons, text, end };
}

// State 5 enables the Signicat row, which is off without a state. Step 46 adds a second row with
// the same title as the first. A verified player keeps just the questionnaire, even at that step.
test.each([
  [{}, ["VERIFY_WITH_DIIA_BUTTON", "SIGNICAT.BUTTON.TITLE off"]],
  [{ active_step_state: 5 }, ["VERIFY_WITH_DIIA_BUTTON", "SIGNICAT.BUTTON.TITLE"]],
  [
    { active_step: 46, active_step_state: 5 },
    ["VERIFY_WITH_DIIA_BUTTON", "VERIFY_WITH_DIIA_BUTTON", "SIGNICAT.BUTTON.TITLE"],
  ],
  [{ is_verified: true, active_step: 46, active_step_state: 5 }, ["DIIA_FILL_IN_THE_FORM_BUTTON"]],
])("the checks open to a player with %j", (profile, expected) => {
  const dia = { ...on, values: { questionnaire: on } };
  const documents = { ...on, values: { dia, idnow: on, signicat: on } };
  setSiteConfigJson({ options: { user_profile_settings: { documents } } });
  const { buttons, end } = show(<ProviderRows />, profile);
  expect(buttons).toEqual(expected);
  end();
});

// The last value holds one suffix for each expected button: `[" off"]` is a disabled one, `[""]`
// an enabled one, and `[]` means none. State 0 has no name in `signicatStepStateText`, so it reads
// as DATA_PROCESSING. In the last two cases the strip is absent, as the player is verified or is
// at step 37 instead of the configured 3.
test.each([
  [{ active_step_state: 0 }, "DATA_PROCESSING", [" off"]],
  [{ active_step_state: 3 }, "VERIFICATION_FAILED", []],
  [{ active_step_state: 5 }, "WAITING_CLIENT", [""]],
  [{ active_step_state: 7 }, "WAITING_PROVIDER", []],
  [{ active_step_state: 5, is_verified: true }, undefined, []],
  [{ active_step_state: 5, active_step: 37 }, undefined, []],
])("above each page, a player with %j reads %s", (profile, state, ends) => {
  setSiteConfigJson({
    options: { app_bar_verefication_enabled: on },
    features: { kyc_verification_codes: { active_step: 3 } },
  });
  const { buttons, text, end } = show(<SignicatStatusBar />, { active_step: 3, ...profile });
  expect(buttons).toEqual(ends.map((isOff) => `SIGNICAT.APP_BAR_BUTTON.TITLE${isOff}`));
  // Without an expected state the whole text has to be empty, so a strip that merely lacks its
  // button would fail too.
  if (state) expect(text).toContain(state);
  else expect(text).toBe("");
  end();
});

test("a check's page closes with its own way back alone", async () => {
  const frame = watchWebFrame();
  const openExternalUrl = vi.spyOn(outside, "openExternalUrl").mockReturnValue(undefined);
  const close = vi.fn();
  const { end } = show(<ProviderFrame url="https://check.test/1" close={close} />, {});
  await act(() => vi.advanceTimersByTimeAsync(300));
  const { onNavigate, onOpenWindow } = frame.props;
  // A way back inside another address's query is no way back, so that page loads. With `false` as
  // the second argument even the real one loads and closes nothing. A `javascript:` address is
  // refused, and isn't handed to the system either.
  expect(onNavigate?.(`https://check.test/?next=${idNowSuccessRedirectUrl}`, true)).toBe(true);
  expect(onNavigate?.(idNowSuccessRedirectUrl, false)).toBe(true);
  expect(onNavigate?.("javascript:alert(1)", true)).toBe(false);
  expect([close.mock.calls, openExternalUrl.mock.calls]).toEqual([[], []]);

  // An address with another app's scheme is refused in the frame and opened outside, while the
  // check's page stays open.
  expect(onNavigate?.("bankapp://confirm/1", true)).toBe(false);
  expect(openExternalUrl.mock.calls).toEqual([["bankapp://confirm/1"]]);
  expect(onNavigate?.(idNowErrorRedirectUrl, true)).toBe(false);
  // A way back counts in a new window too. The error address came before it, hence the order of
  // the two calls.
  onOpenWindow?.(idNowSuccessRedirectUrl);
  expect(close.mock.calls).toEqual([["failed"], ["done"]]);
  openExternalUrl.mockRestore();
  end();
});
