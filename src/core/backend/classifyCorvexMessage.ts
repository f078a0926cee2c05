import { cleanText, translate } from "@/core/localization/translate";
import { isJsonObject } from "../parsing/isJsonObject";
import { asBoolean, asInteger } from "../parsing/singleValues";
import type { CustomCorvexAnswer } from "./CustomCorvexAnswer";
import { corvexErrorKeyTable, errorKeyOf } from "./errors/corvexErrorKeyTable";
import { errorAnalyticsKey } from "./errors/errorAnalyticsKey";
import { parseStakeLimitError } from "./errors/parseStakeLimitError";
import type { Json, JsonObject } from "./protocol";

type Code = Json | undefined;

/** An error that a message reports: its code, with a translation key or the backend's own text. */
interface Refusal {
  readonly code: Code;
  readonly key: string;
  readonly args?: Readonly<Record<string, string>>;
  readonly text?: string;
}

/**
 * Recognises one of the formats in which the backend reports errors. `code` is what an earlier rule
 * found.
 */
type Rule = (data: JsonObject, code: Code) => Refusal | undefined;

/**
 * Turns a message into an answer. A refusal by the backend is an answer, too, with a text for the
 * player.
 */
export function classifyCorvexMessage(message: JsonObject): CustomCorvexAnswer {
  const { rid, data } = message;
  const refusal = findRefusal(message);
  return {
    rid: typeof rid === "string" ? rid : "0",
    data: isJsonObject(data) ? data : { data: data ?? null },
    error: refusal !== undefined,
    errorText: refusal ? writeText(refusal) : "",
    errorCode: writeCode(refusal?.code),
    errorAnalytics: errorAnalyticsKey(refusal && !refusal.text ? refusal.key : ""),
  };
}

/** A message may report an error in several formats. The last rule that matches wins. */
function findRefusal({ code, data }: JsonObject): Refusal | undefined {
  let refusal: Refusal | undefined;
  if (isJsonObject(data)) for (const rule of rules) refusal = rule(data, refusal?.code) ?? refusal;
  return refusal?.key || asInteger(code) === 0 ? refusal : lookUp(readCode(code) ?? refusal?.code);
}

const rules: readonly Rule[] = [
  function codeAsResult({ result }) {
    const isCode = result !== undefined && typeof result !== "object" && !successes.has(result);
    return isCode ? lookUp(readCode(result)) : undefined;
  },

  function failedResult({ result }) {
    return result === "Fail" ? lookUp(undefined) : undefined;
  },

  function codeAsStatus({ status }, code) {
    const isCode = isPresent(status) && typeof status !== "string" && !successes.has(status);
    return isCode ? lookUp(readCode(status) ?? code) : undefined;
  },

  function errorInDetails({ details }) {
    return isJsonObject(details) && isPresent(details.error)
      ? lookUp(details.error_code)
      : undefined;
  },

  function errorAsStatus({ status, message }, code) {
    if (status !== "error" && status !== "Bad Request.") return undefined;
    const text = corvexErrorKeyTable().has(message) ? undefined : readText(message);
    return { code, key: message === "" ? "" : errorKeyOf(message), text };
  },

  function errorRecord(data) {
    if (!asBoolean(data.HasError)) return undefined;
    const code = data.ErrorId ?? data.StatusCode ?? data.ErrorCode;
    const args = parseStakeLimitError(writeCode(code), findErrorData(data.Data));
    return { ...lookUp(code, args), text: readText(data.ErrorDescription ?? data.Message) };
  },

  function errorRecordAsResult({ result }) {
    return isJsonObject(result) && asBoolean(result.HasError)
      ? lookUp(writeCode(result.ErrorId))
      : undefined;
  },
];

const successes = new Set<Json>(["Fail", "OK", "Ok", "ok", 0, "0", true]);

/**
 * Finds an error's text key. The text about stake limits contains both limits: without `args`, a more
 * general text replaces it.
 */
function lookUp(code: Code, args?: Refusal["args"]): Refusal {
  const isStakeLimit = code === "ClientDudStakeLimitError";
  return { code, args, key: errorKeyOf(isStakeLimit && !args ? "2200" : code) };
}

function findErrorData(raw: Json | undefined): JsonObject | undefined {
  const first: Json | undefined = Array.isArray(raw) ? raw[0] : raw;
  if (!isJsonObject(first)) return undefined;
  return isJsonObject(raw) && isJsonObject(raw.ErrorData) ? raw.ErrorData : first;
}

const isPresent = (value: Json | undefined) => value !== undefined && value !== null;

/** Codes written as text may have a minus in front, which the table doesn't. */
function readCode(value: Json | undefined): string | undefined {
  if (typeof value === "string") return value.replaceAll("-", "");
  return Number.isInteger(value) ? String(value) : undefined;
}

const readText = (value: Json | undefined) =>
  typeof value === "string" && value.trim() !== "" ? value : undefined;

const writeCode = (code: Code) =>
  typeof code === "object" || code === undefined ? "null" : String(code);

function writeText({ key, args, text }: Refusal): string {
  const own = text && cleanText(text);
  return own || translate(key || errorKeyOf(undefined), args);
}
