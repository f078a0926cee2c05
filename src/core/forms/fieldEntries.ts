/*
 * Turns one field entry of a form's JSON into settings typed by the kind of field.
 * `readFieldSettings` finds the type by name, takes that type's shape from `shapes` and reads the
 * entry leniently against it. The TypeScript types are inferred from the same table, so the shape
 * is the one place where a setting is declared. Options, phone formats and masks have readers of
 * their own, which the shapes refer to.
 */
import type { Json, JsonObject } from "@/core/backend/protocol";
import { isJsonObject } from "../parsing/isJsonObject";
import { lenientList, lenientObject, readLenient } from "../parsing/readLenient";
import {
  at,
  boolean,
  type Infer,
  jsonObject,
  list,
  object,
  optional,
  type Schema,
  type Shape,
  text,
} from "../parsing/schemas";
import { createInputMask, type InputMask } from "./createInputMask";
import type { FieldOption, PhoneSettings } from "./FieldOption";
import { parseFieldValidators } from "./parseFieldValidators";

// Schemas of the settings that each type of field has beyond the common ones.

const phoneSettings: Schema<PhoneSettings> = (raw, path) => {
  const settings = jsonObject()(raw, path);
  return {
    ...readLenient({ prefix: text(), mask: text(), hint: text() }, settings, path),
    validators: parseFieldValidators(settings.validators),
  };
};

const readLooks = lenientObject({
  trCode: at("trCode", text()),
  phoneSettings: at("phoneSettings", optional(phoneSettings)),
});

/**
 * `value` is what gets sent and compared, so it goes through the plain `object` reader, while the
 * label and the phone format are read leniently.
 */
const option: Schema<FieldOption> = (raw, path) => ({
  ...object({ value: text() })(raw, path),
  ...readLooks(raw, path),
});

/** An unreadable mask is left out. */
const mask: Schema<InputMask | undefined> = (raw) => {
  if (!isJsonObject(raw) || typeof raw.mask !== "string") return undefined;
  try {
    // Each key is a placeholder sign and each value the source of its expression. With the mask
    // "##.##" and the filter {"#": "[0-9]"}, typing "123" gives "12.3". Without a filter there are
    // no placeholders, so `createInputMask` returns `undefined`.
    const filters = Object.entries(isJsonObject(raw.filter) ? raw.filter : {});
    const placeholders = filters.map(([sign, filter]) => [sign, new RegExp(String(filter))]);
    return createInputMask(raw.mask, Object.fromEntries(placeholders));
  } catch {
    // `new RegExp` throws on a malformed expression. The field then works without a mask instead
    // of failing the whole form.
    return undefined;
  }
};

const typed = { label: text(), hint: text() };

/**
 * Without `at`, a setting is read from its name in snake case, as `inCountries` is from
 * "in_countries". `at` gives the exact key where the form uses another spelling.
 */
const selection = {
  title: text(),
  pageTitle: at("pageTitle", text()),
  hintText: at("hintText", text()),
  /** Nothing is preselected. */
  emptyInit: at("emptyInit", boolean()),
  /** The choice also sets the format of the phone number. */
  updatePhoneSettings: at("updatePhoneSettings", boolean()),
};

/**
 * `findOptions` recognises these fields by the property name `options`, so renaming it would leave
 * them with nothing to choose. Currency and country fields lack it because their options are
 * computed.
 */
const listed = { ...selection, options: at("values", lenientList(list(option))) };

const countries = {
  inCountries: lenientList(list(text())),
  outCountries: lenientList(list(text())),
};

/**
 * `satisfies` checks the shapes but keeps their exact keys and schemas, from which the types below
 * are derived; an annotation would widen the keys to `string`. A new type that players type into
 * must also be added to `isTypedField`.
 */
const shapes = {
  checkBox: {
    text: text(),
    /** The player has to confirm this before the box is ticked. */
    confirmationPopup: optional(object({ info: text(), okText: text(), cancelText: text() })),
  },
  switcher: { text: text() },
  string: {
    ...typed,
    initValue: at("initValue", optional(text())),
    onlyNumbers: at("onlyNumbers", boolean()),
    mask,
    labelInformTooltip: optional(text()),
  },
  password: {
    ...typed,
    showValidations: at("showValidations", boolean()),
    confirmEnable: at("confirmEnable", boolean(true)),
    confirmLabel: at("confirmLabel", text()),
    confirmHint: at("confirmHint", text()),
  },
  text: { text: text() },
  title: {
    text: text(),
    title: optional(text()),
    style: optional(text()),
    titleStyle: optional(text()),
    textStyle: optional(text()),
    textAlign: optional(text()),
    showBackground: optional(boolean()),
  },
  phone: {
    label: text(),
    codeSelectorLabel: text(),
    defaultCountryCode: text("+"),
    multiCountry: boolean(),
    updateByCountryChange: boolean(true),
    ...countries,
  },
  cnp: typed,
  pesel: typed,
  cpf: typed,
  addressAutocomplete: typed,
  date: { ...typed, title: text(), dateRangeFromNow: boolean() },
  dropDown: listed,
  currency: selection,
  country: {
    ...selection,
    ...countries,
    sorterCountries: lenientList(list(text())),
    phoneValidators: at("phoneValidators", jsonObject()),
  },
  fastRegistrationFr: listed,
  static: {},
} satisfies Record<string, Shape>;

export type RegistrationFieldType = keyof typeof shapes;

/** The settings of one type of field. */
export type FieldSettings<Type extends RegistrationFieldType> = Infer<(typeof shapes)[Type]>;

/** The settings of any field, as a union by `type`. */
export type AnyFieldSettings = {
  /**
   * Pairing each `type` with its own settings lets a check such as `settings.type === "country"`
   * narrow the rest.
   */
  readonly [Type in RegistrationFieldType]: { readonly type: Type } & FieldSettings<Type>;
}[RegistrationFieldType];

/**
 * Lower-case names lead to the exact spelling, so "DROPDOWN" finds `dropDown`. Two types must not
 * differ in case only, or the later one would replace the earlier.
 */
const typesByName = new Map(
  Object.keys(shapes).map((type) => [type.toLowerCase(), type as RegistrationFieldType]),
);

/** Returns `undefined` for an unknown type. An unreadable setting gets its default. */
export function readFieldSettings(entry: JsonObject): AnyFieldSettings | undefined {
  const name: Json = entry.type ?? "";
  const type = typesByName.get(String(name).toLowerCase());
  if (!type) return undefined;
  return {
    type,
    ...readLenient<Shape>(shapes[type], entry, "field of a form"),
  } as AnyFieldSettings;
}

/** Whether players type into such fields; in all others they choose. */
export const isTypedField = (type: RegistrationFieldType): boolean =>
  ["string", "password", "phone", "cnp", "pesel", "cpf", "addressAutocomplete"].includes(type);
