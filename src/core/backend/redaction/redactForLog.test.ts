/*
 * Checks which values reach the log unchanged and which marker replaces the others, both for a
 * whole answer and for single keys.
 */
import { expect, test } from "vitest";
import type { Json } from "../protocol";
import { redactForLog } from "./redactForLog";

/**
 * The same 40 characters are logged differently by key: only a site key's name makes them surely
 * public.
 */
const siteKey = `6${"a".repeat(39)}`;

test("an answer to a CAPTCHA check stays readable in the log", () => {
  const message = { rid: "CAPTCHA_3", code: 27, data: { result: true, score: 0.7, version: "v3" } };
  expect(redactForLog(message)).toEqual(message);
});

// Secret names are checked before the value's type, so the list under "user_token" disappears as a
// whole. The 86 characters of "a6" also contain what looks like a site key, but a text that is one
// long value from start to end is marked before parts of it are searched.
test.each<[key: string, value: Json, logged: Json]>([
  ["rid", "LOGIN", "<redacted-string length=5>"],
  ["code", 1234, "<redacted-number>"],
  ["g_recaptcha_response", "x", "<redacted>"],
  ["user_token", ["x"], "<redacted>"],
  ["firstName", "Ada", "<redacted>"],
  ["site_key", siteKey, "<public-site-key length=40>"],
  ["other", siteKey, "<possible-public-site-key length=40>"],
  ["other", "a6".repeat(43), "<redacted-long-value length=86>"],
  ["message", "Write to ada@example.com soon", "Write to <redacted-email> soon"],
  ["link", "https://a.example/?lang=en&token=x1", "https://a.example/?lang=en&token=<redacted>"],
])("under %j, %j is logged as %j", (key, value, logged) => {
  expect(redactForLog({ [key]: value })).toEqual({ [key]: logged });
});
