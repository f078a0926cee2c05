import { isMap } from "@/core/backend/isMap";
import { listOf, mapsOf } from "@/core/backend/listOf";
import type { Json, JsonMap } from "@/core/backend/protocol";
import { reportError } from "@/core/diagnostics/reportError";
import { createInputMask, type InputMask } from "@/core/forms/createInputMask";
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
  /** "text", "number", "select" …; a type that nothing knows shows nothing. */
  readonly type: string;
  readonly isRequired: boolean;
  readonly mask?: InputMask;
  /** The preset amounts of a "custom" field, in the player's currency. */
  readonly amounts: readonly string[];
  readonly hasClearButton: boolean;
  readonly options: readonly PaymentFieldOption[];
  /** Shown while one of these fields has one of the values listed for it. */
  readonly showOn?: ReadonlyMap<string, readonly Json[]>;
  readonly pattern?: RegExp;
  /** The member of the player's profile that fills it. */
  readonly prefillFromProfile?: string;
  readonly isLocked: boolean;
  /** Sent in place of what the player enters. */
  readonly value?: Json;
  readonly defaultValue?: Json;
}

/** The fields that can be read, in order. */
export const parsePaymentFormFields = (found: Json | undefined): readonly PaymentFormField[] =>
  mapsOf(found).map(parsePaymentFormField);

export function parsePaymentFormField(item: JsonMap): PaymentFormField {
  const props = mapOf(item.props);
  const amounts = mapOf(props.amounts)[currentCurrency()];
  return {
    label: textOf(item.label),
    name: textOf(item.name),
    type: textOf(item.type),
    isRequired: isTrue(item.required),
    mask: isGiven(item.mask) ? parseMask(String(item.mask)) : undefined,
    amounts: listOf(amounts).map(String),
    hasClearButton: props.hasClearButton === true,
    options: mapsOf(item.options).map((option) => ({
      value: option.value ?? null,
      label: textOf(option.label),
    })),
    showOn: isMap(item.showOn) ? parseShowOn(item.showOn) : undefined,
    pattern: parsePattern(mapOf(mapOf(mapOf(item.rules).pattern).default).regexp),
    prefillFromProfile: optionalText(mapOf(item.customAttrs).prefillFromProfile),
    isLocked: isTrue(item.readOnly) || isTrue(item.disabled),
    value: isGiven(item.value) ? item.value : undefined,
    defaultValue: isGiven(item.defaultValue) ? item.defaultValue : undefined,
  };
}

const isGiven = (found: Json | undefined): found is Json => found !== undefined && found !== null;

const mapOf = (found: Json | undefined): JsonMap => (isMap(found) ? found : {});

const textOf = (found: Json | undefined): string => (isGiven(found) ? String(found) : "");

const optionalText = (found: Json | undefined) => (isGiven(found) ? String(found) : undefined);

const isTrue = (found: Json | undefined): boolean =>
  found === true || found === "true" || found === "1";

const parseShowOn = (found: JsonMap) =>
  new Map(
    Object.entries(found).map(([name, values]) => [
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
  // Where only capitals will do, nobody should have to look for them.
  const hasCapitalsOnly = /U/.test(pattern) && !/[AL]/.test(pattern);
  return mask && hasCapitalsOnly ? (text) => mask(text.toUpperCase()) : mask;
}
