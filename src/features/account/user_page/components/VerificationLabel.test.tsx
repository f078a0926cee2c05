/*
 * Taps the label of an unverified player and checks where it leads: to the identity check, seen as
 * a request for an access token, or to the documents page. The profile's active step, its state
 * and the site's config decide between them.
 */
import { fireEvent, screen } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { setCurrentUserId } from "@/core/session/currentUserId";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { IdentitySdkController } from "@/features/verification/gate/IdentitySdkController";
import { FakeBackend } from "~tests/FakeBackend";
import { FakeIdentityChecks } from "~tests/FakeIdentityChecks";
import { FakePhone } from "~tests/FakePhone";
import { renderWith } from "~tests/renderWith";
import { watchPages } from "~tests/watchPages";
import { VerificationLabel } from "./VerificationLabel";

// Just the first case meets all three conditions, and each of the others breaks one of them.
// Documents are enabled throughout, as the label wouldn't be rendered otherwise.
test.each([
  ["the site waits for the check", 37, 5, true, "check"],
  ["the check is under way", 37, 7, true, "papers"],
  ["another step waits", 27, 5, true, "papers"],
  ["the site has no such check", 37, 5, false, "papers"],
])("where %s, the label leads there", async (_case, step, state, hasCheck, expected) => {
  const sumsub = { enabled: hasCheck };
  const documents = { enabled: true, values: { sumsub } };
  setSiteConfigJson({ options: { user_profile_settings: { documents } } });
  setCurrentUserId("7");
  const { opened } = watchPages();
  const backend = new FakeBackend();
  const { preferences, secureStore } = new FakePhone();
  const session = new UserSessionController(backend, preferences, secureStore);
  const identity = new IdentitySdkController(backend, session, new FakeIdentityChecks().open);
  session.start();
  session.reloadUserInfo();
  const profile = { id: 7, active_step: step, active_step_state: state };
  backend.answer("GETUSERINFO", { data: { profile: { 7: profile } } });
  renderWith([session, identity], <VerificationLabel />);
  // Sets aside the requests made by the login, so that the search below sees what the tap sends.
  backend.takeSent();

  fireEvent.click(screen.getByText("USER.USER_PAGE.NOT_VERIFIED"));
  // Lets promises and timers that are already due run before the outcome is read.
  await vi.advanceTimersByTimeAsync(0);
  const hasAsked = backend.sent.some(({ command }) => command === "get_sum_sub_access_token");
  expect(hasAsked).toBe(expected === "check");
  // The two outcomes exclude each other: after a token request no page may have opened.
  expect(opened.map(({ name }) => name)).toEqual(hasAsked ? [] : ["DocumentsPage"]);
  for (const one of [identity, session]) one.dispose();
});
