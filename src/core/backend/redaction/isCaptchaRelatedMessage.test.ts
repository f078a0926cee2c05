/*
 * Checks that either a rid containing "CAPTCHA" or a listed code is enough, and that code 30 isn't
 * listed.
 */
import { expect, test } from "vitest";
import { isCaptchaRelatedMessage } from "./isCaptchaRelatedMessage";

test("a message concerns a CAPTCHA by its rid or by its code, as a number or as text", () => {
  const messages = [{ rid: "CAPTCHA_3" }, { code: 29 }, { code: "34" }, { rid: "A", code: 30 }, {}];
  expect(messages.map(isCaptchaRelatedMessage)).toEqual([true, true, true, false, false]);
});
