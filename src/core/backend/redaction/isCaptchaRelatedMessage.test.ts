import { expect, test } from "vitest";
import { isCaptchaRelatedMessage } from "./isCaptchaRelatedMessage";

test("a message concerns a CAPTCHA by its name or by its code, written either way", () => {
  const messages = [{ rid: "CAPTCHA_3" }, { code: 29 }, { code: "34" }, { rid: "A", code: 30 }, {}];
  expect(messages.map(isCaptchaRelatedMessage)).toEqual([true, true, true, false, false]);
});
