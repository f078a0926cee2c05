/*
 * Submits each form of `LoginForm` with the Enter key and compares the events sent to advertisers:
 * exactly one from the menu, none from the login page.
 */
import { fireEvent, screen } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import * as meta from "@/core/analytics/logMetaAppEvent";
import { type LoginFormVariant, loginValues } from "@/core/brand/loginValues";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePhone } from "~tests/FakePhone";
import { renderWith } from "~tests/renderWith";
import { UserSessionController } from "../UserSessionController";
import { LoginForm } from "./LoginForm";

const byPhone: LoginFormVariant = { types: ["phone"], countryCode: "255", country: "TZ" };

test.each([
  ["by e-mail, in the menu", undefined, true],
  ["by phone, in the menu", byPhone, true],
  ["by phone, on the login page", byPhone, false],
])("a login %s is told to advertisers from the menu alone", (_what, variant, inDrawer) => {
  // `LoginForm` reads the variant on each render, so the getter is replaced before rendering. With
  // undefined it draws `LoginWidget`, with `byPhone` the form with a country code.
  vi.spyOn(loginValues, "loginFormVariant", "get").mockReturnValue(variant);
  const tell = vi.spyOn(meta, "logMetaAppEvent");
  const { preferences, secureStore } = new FakePhone();
  const session = new UserSessionController(new FakeBackend(), preferences, secureStore);
  renderWith([session], <LoginForm inDrawer={inDrawer} />);
  // Nothing has been typed, so the event doesn't depend on a complete form.
  fireEvent.keyDown(screen.getByLabelText("LOGIN.INPUTS.PASSWORD"), { key: "Enter" });
  expect(tell.mock.calls).toEqual(inDrawer ? [["Login_Left"]] : []);
  vi.restoreAllMocks();
});
