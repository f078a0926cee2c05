/*
 * Describes registration forms as plain data for the site's settings. Small builders make the
 * fields, `step` arranges them in rows, and `site` wraps the steps together with the features that
 * a form needs. Fields used by several forms are constants, which forms adapt by spreading them
 * into new objects instead of changing them. A form gets into a world by name through the
 * sandbox's route, or through `takeFormOfBrand`, which leaves a form chosen earlier alone.
 */
import type { Json, JsonObject } from "../../../src/core/backend/protocol";
import type { World } from "../../World";

// Registration forms of various brands. Each is a change to the site's settings:
// `world.settings.site.change(registrationForms.poland)`

const label = (name: string) => `REGISTRATION.LABELS.${name}`;
/**
 * Turns names into the validator objects of the settings: rules("notEmpty", "email") gives [{
 * function: "notEmpty" }, { function: "email" }]. Some names carry their argument at the end, such
 * as "minLength8" or "equalStringWith_email"; the latter contains the key of another field, so the
 * two must change together.
 */
const rules = (...names: readonly string[]) => names.map((name) => ({ function: name }));

/** A required text field, unless `more` changes that. */
const field = (key: string, name: string, more: JsonObject = {}): JsonObject => ({
  type: "string",
  keys: [key],
  label: label(name),
  validators: rules("notEmpty"),
  ...more,
});

/**
 * Unlike `field`, this sets no validators, so a choice is only required if `more` says so, for
 * example by way of `options`.
 */
const choice = (type: string, key: string, name: string, more: JsonObject = {}): JsonObject => ({
  type,
  keys: [key],
  title: label(name),
  pageTitle: label(name),
  ...more,
});

/**
 * Makes the part of a choice that lists its values, to be passed as `more`. The pair ["1",
 * "PAPER_PASSPORT"] becomes value "1" with the label key "REGISTRATION.LABELS.PAPER_PASSPORT".
 */
const options = (...names: readonly (readonly [value: string, name: string])[]) => ({
  values: names.map(([value, name]) => ({ value, trCode: label(name) })),
  emptyInit: true,
  validators: rules("notEmpty"),
});

/**
 * Has no validators by default, so a box may stay empty: `terms` adds "required", `offers`
 * doesn't.
 */
const box = (key: string, name: string, more: JsonObject = {}): JsonObject => ({
  type: "checkBox",
  keys: [key],
  text: label(name),
  ...more,
});

/**
 * Stands among the fields but collects nothing, so all headings share the key "empty" instead of
 * naming a field of the player.
 */
const heading = (title: string, text: string): JsonObject => ({
  type: "title",
  keys: ["empty"],
  title: label(title),
  text: label(text),
});

/**
 * Validators in `more` replace the default list rather than extend it, so "notEmpty" has to be
 * repeated here.
 */
const email = field("email", "EMAIL", { validators: rules("notEmpty", "email") });
/**
 * The form is stricter than the sandbox's register_user, which refuses only passwords shorter than
 * six characters.
 */
const password = field("password", "PASSWORD", {
  type: "password",
  showValidations: true,
  confirmEnable: false,
  validators: rules("minLength8", "hasUppercaseChar", "hasLowercaseChar", "hasNumericChar"),
});
/**
 * The later properties win in a spread, so this turns on the confirmation that `password` turns
 * off.
 */
const passwordTwice = { ...password, confirmEnable: true, confirmLabel: label("PASSWORD_AGAIN") };
/**
 * The key is that of the request; the account's profile stores the value as `currency`, and falls
 * back to "EUR" when a form doesn't send it.
 */
const currency = choice("currency", "currency_name", "CURRENCY");
const country = (home: string) =>
  choice("country", "country_code", "COUNTRY", { sorter_countries: [home] });
/**
 * Open to several countries by default. Forms for a single country override both the calling code
 * and `multi_country`.
 */
const phone = field("phone", "PHONE", {
  type: "phone",
  multi_country: true,
  default_country_code: "+44",
  validators: rules("notEmpty", "minLength6"),
});
/**
 * An array, so that `step` puts both names in one row.
 */
const names = [field("first_name", "FIRST_NAME"), field("last_name", "LAST_NAME")];
const birthDate = field("birth_date", "BIRTH_DATE", { type: "date" });
/**
 * Calls `options` without names just for `emptyInit` and the validators. The empty list of values
 * is then replaced, since the labels of genders have another prefix than `label` gives.
 */
const gender = choice("dropDown", "gender", "GENDER", {
  ...options(),
  values: ["F", "M"].map((value) => ({ value, trCode: `REGISTRATION.GENDER_NAME.${value}` })),
});
const terms = box("tccheckbox", "TERMS", { validators: rules("required") });
const offers = box("subscribe_to_email", "OFFERS");

/**
 * Each argument becomes one row, and an array becomes a row of several fields: step(email, names)
 * gives [[email], [first name, last name]]. Further properties of a step, such as
 * `showExitDialog`, are spread around the result.
 */
const step = (...groups: readonly (JsonObject | readonly JsonObject[])[]): JsonObject => ({
  fields: groups.map((group): Json => (Array.isArray(group) ? group : [group as JsonObject])),
});

/**
 * Every form states `unique_gaming_account`, so that a change from Romania's form to another one
 * switches it off again. The given features come last and can therefore override it.
 */
const site = (registration: readonly JsonObject[], features: JsonObject = {}): JsonObject => ({
  registration,
  features: { unique_gaming_account: { enabled: false }, ...features },
});

/** For countries where players log in with their phone number. */
const byPhone = (code: string) =>
  site([
    step(
      { ...phone, default_country_code: code, multi_country: false },
      email,
      password,
      currency,
      terms,
    ),
  ]);

/**
 * The keys are also the names that the route /sandbox/registration/:form takes, so renaming one
 * changes that address.
 */
export const registrationForms = {
  /** The default form, with only what an account needs. */
  short: site([step(email, password, currency, terms)]),

  ivoryCoast: byPhone("+225"),
  tanzania: byPhone("+255"),
  angola: byPhone("+244"),

  /** Players have one account for all sites of the country, found by their personal id. */
  romania: site(
    [
      step(
        email,
        passwordTwice,
        field("username", "USERNAME", { validators: rules("minLength4", "withoutSpaces") }),
      ),
      step(
        field("personal_id", "CNP", {
          type: "cnp",
          validators: rules("validateCNP", "isMoreThenUserMinAgeCNP"),
        }),
        names,
        birthDate,
        gender,
      ),
      {
        ...step(
          { ...phone, default_country_code: "+40", multi_country: false },
          [field("city", "CITY"), field("zip_code", "ZIP_CODE")],
          field("address", "ADDRESS"),
          { type: "static", keys: ["currency_name"], value: "EUR" },
          terms,
          offers,
        ),
        showExitDialog: true,
      },
    ],
    { unique_gaming_account: { enabled: true } },
  ),

  /** The longest form: it also asks for identity, income and affordable losses. */
  poland: site([
    {
      ...step(
        heading("ACCOUNT", "ACCOUNT_ABOUT"),
        email,
        field("email2", "EMAIL_AGAIN", { validators: rules("equalStringWith_email") }),
        passwordTwice,
        country("PL"),
        phone,
      ),
      showExitDialog: true,
    },
    step(
      heading("PERSON", "PERSON_ABOUT"),
      field("personal_id", "PESEL", {
        type: "pesel",
        validators: rules("validatePESEL", "isMoreThenUserMinAgePESEL"),
      }),
      names,
      birthDate,
      gender,
      choice(
        "dropDown",
        "doc_type",
        "PAPER",
        options(["1", "PAPER_PASSPORT"], ["2", "PAPER_ID_CARD"]),
      ),
      field("doc_number", "PAPER_NUMBER", { validators: rules("validPassport") }),
      field("doc_expiration_date", "PAPER_END", { type: "date", date_range_from_now: true }),
    ),
    step(
      field("address", "ADDRESS"),
      [
        field("zip_code", "ZIP_CODE", {
          mask: { mask: "##-###", filter: { "#": "[0-9]" } },
          validators: rules("eqLength6"),
        }),
        field("city", "CITY"),
      ],
      field("occupation", "OCCUPATION"),
      choice(
        "dropDown",
        "pep_status_id",
        "PUBLIC_OFFICE",
        options(["0", "PUBLIC_OFFICE_NO"], ["1", "PUBLIC_OFFICE_YES"]),
      ),
      field("income_source", "INCOME", { visible_on: { key: "pep_status_id", eq: ["1"] } }),
      field("iban", "IBAN", { validators: [{ regExp: "^([A-Z]{2}[0-9A-Z]{13,32})?$" }] }),
    ),
    {
      ...step(
        heading("LIMITS", "LIMITS_ABOUT"),
        field("max_day_deposit", "DAY_DEPOSIT", {
          onlyNumbers: true,
          validators: rules("minValue10", "moreOrEqualThen_max_month_deposit"),
        }),
        field("max_month_deposit", "MONTH_DEPOSIT", {
          onlyNumbers: true,
          validators: rules("minValue10"),
        }),
        field("max_session_duration_daily", "DAY_HOURS", {
          onlyNumbers: true,
          validators: rules("minValue1", "maxValue24"),
        }),
        currency,
        { type: "switcher", keys: ["subscribe_to_sms"], text: label("OFFERS_BY_SMS") },
        offers,
        terms,
      ),
      showBottomBanners: true,
    },
  ]),

  /** The app looks up the tax number, and fills in the player's other data. */
  brazil: site([
    step(
      field("cpf", "CPF", { type: "cpf", validators: rules("validateCPF") }),
      names,
      birthDate,
      field("zip_code", "ZIP_CODE"),
      field("city", "CITY"),
      field("address", "ADDRESS"),
    ),
    step(
      email,
      { ...phone, default_country_code: "+55", multi_country: false },
      password,
      { type: "static", keys: ["country_code"], value: "BR" },
      { type: "static", keys: ["currency_name"], value: "EUR" },
      terms,
    ),
  ]),

  /** With autocompletion of the address. */
  britain: site([
    step(email, password, phone),
    step(
      names,
      birthDate,
      country("GB"),
      field("address", "ADDRESS", { type: "addressAutocomplete" }),
      [field("city", "CITY"), field("zip_code", "ZIP_CODE")],
      currency,
      terms,
    ),
  ]),

  /** The app reads the player's data from a picture of an identity document. */
  france: site([
    step(email, password, currency),
    step(
      choice("fastRegistrationFr", "identification_type", "PAPER", {
        ...options(
          ["1", "PAPER_PASSPORT"],
          ["2", "PAPER_ID_CARD"],
          ["3", "PAPER_RESIDENCE_PERMIT"],
        ),
      }),
      names,
      birthDate,
      gender,
      field("birth_region", "BIRTH_REGION"),
      terms,
    ),
  ]),
};

/**
 * Derived from the forms, so the compiler reports a brand below whose form was renamed or removed.
 */
export type RegistrationFormName = keyof typeof registrationForms;

/** Brands whose site has another form than the short one. */
const formsOfBrands: Readonly<Record<string, RegistrationFormName>> = {
  rivolo_ro: "romania",
  nolbertiva_pl: "poland",
  rivolo_br: "brazil",
  mirvanto_mt: "britain",
  pellavo_sn: "france",
  pellavo_ci: "ivoryCoast",
  plandoviro: "tanzania",
  lumbrevo_ao: "angola",
};

/** Switches to the brand's form, unless another one was chosen by hand. */
export function takeFormOfBrand({ settings }: World, brand = "") {
  // Looks at own keys only, so a brand called "constructor" finds nothing instead of an inherited
  // function. The same goes for the default empty brand.
  const name = Object.hasOwn(formsOfBrands, brand) ? formsOfBrands[brand] : undefined;
  // Compares identity, not content: the settings must still hold the very array of the short form.
  // An equal copy would count as chosen by hand. Once a brand's form is in place, a later brand no
  // longer replaces it.
  const isUntouched = settings.site.value.registration === registrationForms.short.registration;
  if (name && isUntouched) settings.site.change(registrationForms[name]);
}
