/*
 * Checks what the page for a forgotten password makes of the contact that was typed at the login:
 * a phone number is split into country code and the rest, and an e-mail address is shown whole.
 */
import { act, screen } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import { setGeoData } from "@/core/session/geo";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePhone } from "~tests/FakePhone";
import { renderWith } from "~tests/renderWith";
import { ForgotPasswordController } from "../recovery/ForgotPasswordController";
import { ResetPasswordViaSmsController } from "../recovery/ResetPasswordViaSmsController";
import { ForgotPasswordPage } from "./ForgotPasswordPage";

// The longest fitting code counts: "+12425551234" gives "+1242" and "5551234", not "+1". A contact
// that is neither a number nor an address leaves the field empty, behind the code of the detected
// country.
test.each([
  ["", "", "+48"],
  ["ann", "", "+48"],
  ["ann@x.y", "ann@x.y", undefined],
  ["+12425551234", "5551234", "+1242"],
  ["+255712345678", "712345678", "+255"],
])("%j, typed at the login, is there as %j, behind %s", async (contact, shown, code) => {
  // With both ways enabled, the contact decides which one is shown.
  const on = { enabled: true };
  setSiteConfigJson({ features: { reset_password: { sms: on, email: on } } });
  const backend = new FakeBackend();
  const { preferences, secureStore } = new FakePhone();
  const session = new UserSessionController(backend, preferences, secureStore);
  const ways = [
    new ResetPasswordViaSmsController(backend, { askForVerificationCode: vi.fn() }),
    new ForgotPasswordController(backend, { runWithActionConfirmation: vi.fn() }),
  ];
  renderWith(
    [session, ...ways],
    <ForgotPasswordPage name="ForgotPasswordPage" arguments={{ contact }} close={vi.fn()} />,
  );
  // The player's country is only detected after the page has rendered.
  act(() => setGeoData({ countryCode: "pl", isUserFromEu: true, details: {} }));
  // `getByRole` throws unless there's exactly one text box, so this also proves that only one way
  // is open.
  expect(screen.getByRole<HTMLInputElement>("textbox").value).toBe(shown);
  // Finds a text of just "+" and digits. For an e-mail address there's none, which gives
  // undefined.
  expect(screen.queryByText(/^\+\d*$/)?.textContent).toBe(code);
  session.dispose();
});
