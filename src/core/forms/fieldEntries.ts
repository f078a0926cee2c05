import type { Json, JsonMap } from "@/core/backend/protocol";
import { isMap } from "../parsing/isMap";
import {
  at,
  flag,
  group,
  type Kind,
  list,
  map,
  optional,
  type Shape,
  text,
  type ValueOf,
} from "../parsing/kinds";
import { groupOfReadable, listOfReadable, readEach } from "../parsing/readEach";
import { createInputMask, type InputMask } from "./createInputMask";
import type { FieldOption, PhoneSettings } from "./FieldOption";
import { parseFieldValidators } from "./parseFieldValidators";

// What each type of field has in the document, beside what all of them have.

const phoneSettings: Kind<PhoneSettings> = (found, path) => {
  const settings = map()(found, path);
  return {
    ...readEach({ prefix: text(), mask: text(), hint: text() }, settings, path),
    validators: parseFieldValidators(settings.validators),
  };
};

const readLooks = groupOfReadable({
  trCode: at("trCode", text()),
  phoneSettings: at("phoneSettings", optional(phoneSettings)),
});

const option: Kind<FieldOption> = (found, path) => ({
  ...group({ value: text() })(found, path),
  ...readLooks(found, path),
});

/** A mask that can't be read is none. */
const mask: Kind<InputMask | undefined> = (found) => {
  if (!isMap(found) || typeof found.mask !== "string") return undefined;
  try {
    const filters = Object.entries(isMap(found.filter) ? found.filter : {});
    const placeholders = filters.map(([sign, filter]) => [sign, new RegExp(String(filter))]);
    return createInputMask(found.mask, Object.fromEntries(placeholders));
  } catch {
    return undefined;
  }
};

const typed = { label: text(), hint: text() };

const selection = {
  title: text(),
  pageTitle: at("pageTitle", text()),
  hintText: at("hintText", text()),
  /** Nothing is chosen until the player does. */
  emptyInit: at("emptyInit", flag()),
  /** The choice tells what the phone number looks like. */
  updatePhoneSettings: at("updatePhoneSettings", flag()),
};

const listed = { ...selection, options: at("values", listOfReadable(list(option))) };

const countries = {
  inCountries: listOfReadable(list(text())),
  outCountries: listOfReadable(list(text())),
};

const shapes = {
  checkBox: {
    text: text(),
    /** Asked before the box is ticked. */
    confirmationPopup: optional(group({ info: text(), okText: text(), cancelText: text() })),
  },
  switcher: { text: text() },
  string: {
    ...typed,
    initValue: at("initValue", optional(text())),
    onlyNumbers: at("onlyNumbers", flag()),
    mask,
    labelInformTooltip: optional(text()),
  },
  password: {
    ...typed,
    showValidations: at("showValidations", flag()),
    confirmEnable: at("confirmEnable", flag(true)),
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
    showBackground: optional(flag()),
  },
  phone: {
    label: text(),
    codeSelectorLabel: text(),
    defaultCountryCode: text("+"),
    multiCountry: flag(),
    updateByCountryChange: flag(true),
    ...countries,
  },
  cnp: typed,
  pesel: typed,
  cpf: typed,
  addressAutocomplete: typed,
  date: { ...typed, title: text(), dateRangeFromNow: flag() },
  dropDown: listed,
  currency: selection,
  country: {
    ...selection,
    ...countries,
    sorterCountries: listOfReadable(list(text())),
    phoneValidators: at("phoneValidators", map()),
  },
  fastRegistrationFr: listed,
  static: {},
} satisfies Record<string, Shape>;

export type RegistrationFieldType = keyof typeof shapes;

/** What fields of a type have of their own. */
export type FieldSettings<Type extends RegistrationFieldType> = ValueOf<(typeof shapes)[Type]>;

/** The settings of any field, told apart by its type. */
export type AnyFieldSettings = {
  readonly [Type in RegistrationFieldType]: { readonly type: Type } & FieldSettings<Type>;
}[RegistrationFieldType];

const typesByName = new Map(
  Object.keys(shapes).map((type) => [type.toLowerCase(), type as RegistrationFieldType]),
);

/** Nothing for a type that no field has. A setting that can't be read has its default. */
export function readFieldSettings(entry: JsonMap): AnyFieldSettings | undefined {
  const name: Json = entry.type ?? "";
  const type = typesByName.get(String(name).toLowerCase());
  if (!type) return undefined;
  return { type, ...readEach<Shape>(shapes[type], entry, "field of a form") } as AnyFieldSettings;
}

/** Fields that players type into; in all others they choose. */
export const isTypedField = (type: RegistrationFieldType): boolean =>
  ["string", "password", "phone", "cnp", "pesel", "cpf", "addressAutocomplete"].includes(type);
