import { afterEach, expect, test } from "vitest";
import {
  keepMissingKeys,
  missingTranslationKeys,
} from "@/core/localization/missingTranslationKeys";
import { setTexts } from "@/core/localization/translate";
import { setCurrentCurrency } from "@/core/session/currentCurrency";
import { classifyCorvexMessage } from "./classifyCorvexMessage";
import type { JsonObject } from "./protocol";
import texts from "./texts/en.json";

afterEach(() => setCurrentCurrency());

const byDefault = "CORVEX_ERRORS.DEFAULT";

// No texts are loaded in these tests, so an error's text is its key.
test.each<[message: JsonObject, errorText: string, errorCode: string, errorAnalytics: string]>([
  [{ code: 12, data: {} }, "CORVEX_CODES_ERRORS.INVALID_CREDENTIALS", "12", "invalid_credentials"],
  [{}, byDefault, "null", "default"],
  [
    { code: "-2413" },
    "CORVEX_ERRORS.CLIENT_RESTRICTED_FOR_ACTION",
    "2413",
    "client_restricted_for_action",
  ],
  [{ code: 0, data: { result: "-1100" } }, "DUD_ERRORS.GAME_STARTED", "1100", "undefined_error"],
  [{ code: 0, data: { result: -1100 } }, byDefault, "-1100", "default"],
  [
    { code: 0, data: { result: "PasswordExpired" } },
    "CORVEX_ERRORS.PASSWORD_EXPIRED",
    "PasswordExpired",
    "password_expired",
  ],
  [{ code: 0, data: { result: "no number" } }, byDefault, "no number", "default"],
  [{ code: 0, data: { result: "Fail" } }, byDefault, "null", "default"],
  [{ code: 0, data: { status: 2009 } }, "CORVEX_ERRORS.CLIENT_LOCKED", "2009", "client_locked"],
  [
    { code: 0, data: { result: "2009", status: false } },
    "CORVEX_ERRORS.CLIENT_LOCKED",
    "2009",
    "client_locked",
  ],
  [
    { code: 0, data: { details: { error: true, error_code: "2009" } } },
    "CORVEX_ERRORS.CLIENT_LOCKED",
    "2009",
    "client_locked",
  ],
  [
    { code: 0, data: { status: "error", message: "UserBlocked" } },
    "CORVEX_ERRORS.USER_BLOCKED",
    "null",
    "user_blocked",
  ],
  [
    { code: 0, data: { status: "error", message: "<b>Sorry,</b> not today" } },
    "Sorry, not today",
    "null",
    "undefined_error",
  ],
  [{ code: 0, data: { status: "error", message: "" } }, byDefault, "null", "undefined_error"],
  [
    { code: 3, data: { status: "error", message: "" } },
    "CORVEX_CODES_ERRORS.SERVICE_UNAVAILABLE",
    "3",
    "service_unavailable",
  ],
  [
    { code: 0, data: { HasError: true, StatusCode: "2009", Message: " " } },
    "CORVEX_ERRORS.CLIENT_LOCKED",
    "2009",
    "client_locked",
  ],
  [
    { code: 0, data: { HasError: true, ErrorId: 7, ErrorDescription: "Not today" } },
    "Not today",
    "7",
    "undefined_error",
  ],
  [
    { code: 0, data: { result: { HasError: true, ErrorId: 2009 } } },
    "CORVEX_ERRORS.CLIENT_LOCKED",
    "2009",
    "client_locked",
  ],
])("%j is an error", (message, errorText, errorCode, errorAnalytics) => {
  const expected = { rid: "0", error: true, errorText, errorCode, errorAnalytics };
  expect(classifyCorvexMessage(message)).toMatchObject(expected);
});

test.each<JsonObject>([
  { result: 0, details: {} },
  { result: "0" },
  { result: "OK", status: true },
  { result: { HasError: false }, status: "sent" },
  { details: { error: null } },
])("%j is no error", (data) => {
  const expected = { rid: "X", data, error: false, errorText: "", errorCode: "null" };
  expect(classifyCorvexMessage({ code: 0, rid: "X", data })).toMatchObject(expected);
});

test("the backend's own texts are never recorded as missing: they may name the player", () => {
  const stopKeeping = keepMissingKeys(() => {});
  const message = "ann@example.com is blocked";
  for (const data of [
    { status: "error", message },
    { HasError: true, Message: message },
  ]) {
    expect(classifyCorvexMessage({ code: 0, data }).errorText).toBe(message);
  }
  expect([...missingTranslationKeys]).toEqual([]);
  stopKeeping();
});

test("data that isn't an object is wrapped in one", () => {
  expect(classifyCorvexMessage({ code: 0, data: [1] }).data).toEqual({ data: [1] });
  expect(classifyCorvexMessage({ code: 0 }).data).toEqual({ data: null });
});

test("the error for a refused stake names its limits, wherever they are, and has no gaps without them", () => {
  setTexts(texts);
  setCurrentCurrency("EUR");
  const limits = { MinAllowedDudStake: 1, MaxAllowedDudStake: 500 };
  const textFor = (Data: JsonObject | JsonObject[]) => {
    const data = { HasError: true, ErrorId: "ClientDudStakeLimitError", Data };
    return classifyCorvexMessage({ code: 0, data }).errorText;
  };
  for (const data of [limits, { ErrorData: limits }, [limits]]) {
    expect(textFor(data)).toMatch(/\b1\s€.*\b500\s€/);
  }
  expect(textFor({ MinAllowedDudStake: 1 })).toBe(texts.CORVEX_ERRORS.CLIENT_DUD_STAKE_LIMIT_ERROR);
});
