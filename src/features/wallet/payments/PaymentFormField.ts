import type { Json, JsonObject } from "@/core/backend/protocol";
import { reportError } from "@/core/diagnostics/reportError";
import { createInputMask, type InputMask } from "@/core/forms/createInputMask";
import { isJsonObject } from "@/core/parsing/isJsonObject";
import { listOf, objectsOf } from "@/core/parsing/listOf";
import { asBoolean, asText, toText } from "@/core/parsing/singleValues";
import { currentCurrency } from "@/core/session/currentCurrency";

export interface PaymentFieldOption {
  readonly value: Json;
  readonly label: string;
}

/** One field of a payment form, as its method defines it. */
export interface PaymentFormField {
  /** A text's key, or the text itself. */
  readonly label: string;
  readonly name: string;
  /** "text", "number", "select" …; unknown types render nothing. */
  readonly type: string;
  readonly isRequired: boolean;
  readonly mask?: InputMask;
  /** The preset amounts of a "custom" field, in the player's currency. */
  readonly amounts: readonly string[];
  readonly hasClearButton: boolean;
  readonly options: readonly PaymentFieldOption[];
  /**
   * If present, the field is only shown while another field has a certain value. Maps names of fields to
   * such values; one match is enough.
   */
  readonly showOn?: ReadonlyMap<string, readonly Json[]>;
  readonly pattern?: RegExp;
  /** Name of the profile's field that prefills this one. */
  readonly prefillFromProfile?: string;
  readonly isLocked: boolean;
  /** Fixed by the backend: the player can't enter another. */
  readonly value?: Json;
  /** The initial value, unless the profile has one. */
  readonly defaultValue?: Json;
}

/** Skips entries that aren't objects. */
export const parsePaymentFormFields = (raw: Json | undefined): readonly PaymentFormField[] =>
  objectsOf(raw).map(parsePaymentFormField);

/**
 * Types of fields that a method can lock, by marking them as read-only or disabled. The others are always
 * editable, or never seen.
 */
const lockableTypes = ["text", "email", "select", "file"];

export function parsePaymentFormField(item: JsonObject): PaymentFormField {
  const props = mapOf(item.props);
  const amounts = mapOf(props.amounts)[currentCurrency()];
  const name = toText(item.name);
  const type = toText(item.type);
  const given = isFilled(item.value, type) ? item.value : undefined;
  // The amount is never fixed: the player decides how much to pay.
  const isFixed = given !== undefined && name !== "amount" && type !== "custom";
  const start = isFixed ? undefined : (given ?? item.defaultValue);
  return {
    label: toText(item.label),
    name,
    type,
    isRequired: isTrue(item.required),
    mask: isGiven(item.mask) ? parseMask(String(item.mask)) : undefined,
    amounts: listOf(amounts).map(String),
    hasClearButton: isTrue(props.hasClearButton),
    options: objectsOf(item.options).map((option) => ({
      value: option.value ?? null,
      label: toText(option.label),
    })),
    showOn: isJsonObject(item.showOn) ? parseShowOn(item.showOn) : undefined,
    pattern: parsePattern(mapOf(mapOf(mapOf(item.rules).pattern).default).regexp),
    prefillFromProfile: asText(mapOf(item.customAttrs).prefillFromProfile),
    isLocked:
      isFixed || (lockableTypes.includes(type) && (isTrue(item.readOnly) || isTrue(item.disabled))),
    value: isFixed ? given : undefined,
    defaultValue: isGiven(start) ? start : undefined,
  };
}

/** A box without a tick is as empty as a field without a text. */
const isFilled = (raw: Json | undefined, type: string): raw is Json =>
  isGiven(raw) && raw !== "" && raw !== false && !(type === "checkbox" && isNoTick(raw));

/** "0" and "false" would be shown as a tick. */
const isNoTick = (raw: Json) => ["0", "false"].includes(String(raw));

const isGiven = (raw: Json | undefined): raw is Json => raw !== undefined && raw !== null;

const mapOf = (raw: Json | undefined): JsonObject => (isJsonObject(raw) ? raw : {});

const isTrue = (raw: Json | undefined): boolean =>
  asBoolean(raw) ?? (raw === "true" || raw === "1");

const parseShowOn = (raw: JsonObject) =>
  new Map(
    Object.entries(raw).map(([name, values]) => [
      name,
      Array.isArray(values) ? values : [values ?? null],
    ]),
  );

/** A pattern that can't be read is reported, and the field does without. */
function parsePattern(source: Json | undefined): RegExp | undefined {
  if (typeof source !== "string" || source === "") return undefined;
  try {
    return new RegExp(source);
  } catch (error) {
    reportError(error, "pattern of a payment form");
    return undefined;
  }
}

function parseMask(pattern: string): InputMask | undefined {
  const mask = createInputMask(pattern.replaceAll("9", "#"), {
    "#": /\d/,
    A: /[a-zA-Z0-9]/,
    U: /[A-Z]/,
    L: /[a-z]/,
  });
  // If only capitals are allowed, lower-case input is converted.
  const hasCapitalsOnly = /U/.test(pattern) && !/[AL]/.test(pattern);
  return mask && hasCapitalsOnly ? (text) => mask(text.toUpperCase()) : mask;
}
