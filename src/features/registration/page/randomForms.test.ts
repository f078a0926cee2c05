/*
 * Builds a registration form from each of 300 seeds, fills it in as a player would and checks what
 * is sent to the backend. `makeForm` draws the configuration together with the values that are
 * wanted, `fillIn` enters those values step by step, and the test goes on or back until a
 * `register_user` command turns up. The choices all come from the seed's own generator, so a
 * failing form can be made again from its seed. The backend and the account are shared by the
 * seeds, while the controller is new for each form.
 */
import { expect, onTestFinished, test, vi } from "vitest";
import type { Json, JsonObject } from "@/core/backend/protocol";
import { setSiteConfigJson } from "@/core/config/siteConfig";
import type { FormFieldState } from "@/core/forms/FormFieldState";
import { PhoneFieldState } from "@/core/forms/PhoneFieldState";
import { FakeBackend } from "~tests/FakeBackend";
import { FakePhone } from "~tests/FakePhone";
import { Random } from "../../../../sandbox/Random";
import { AccountOpening } from "../account/AccountOpening";
import { RegistrationController } from "./RegistrationController";

/** The value that a player wants to enter, and the field's configuration. */
interface Wish {
  /**
   * JSON and not just text, since checkboxes want `true` or `false` and a static field holds a
   * number.
   */
  readonly value: Json;
  /**
   * Has no `keys` yet: `makeForm` adds the key, so that one wish can serve under several keys.
   */
  readonly entry: JsonObject;
}

/**
 * `rules("email")` gives `[{ function: "email" }]`, and no names give an empty list.
 */
const rules = (...names: readonly string[]) => names.map((name) => ({ function: name }));
const typed = (value: string, type: string, ...names: readonly string[]): Wish => ({
  value,
  entry: { type, validators: rules(...names) },
});

/**
 * Each value must pass its own validators, or the form could never be sent. "12345", for example,
 * has five characters and lies between 10 and 99999. Whoever adds a validator here has to check it
 * against the value.
 */
const wishes: readonly Wish[] = [
  typed("Ada", "string", "notEmpty", "maxLength3", "validCharactersOnly", "startWithA"),
  typed("anna@post-office.example", "string", "email", "withoutSpaces"),
  typed("Kestrin 7", "string", "minLength8", "hasUppercaseChar", "validFirstAndLastSpace"),
  typed("12345", "string", "eqLength5", "minValue10", "maxValue99999"),
  typed("", "string", "maxLength3", "validCharactersOnlyOrEmpty"),
  typed("Kestrin-7", "password", "minLength8", "hasNumericChar"),
  typed("1900101410011", "cnp", "validateCNP"),
  typed("90010112349", "pesel", "validatePESEL"),
  typed("52998224725", "cpf", "validateCPF"),
  typed("1 Harbour Road", "addressAutocomplete", "address"),
  typed("1990-07-14", "date", "notEmpty"),
  { value: true, entry: { type: "checkBox", validators: rules("required") } },
  { value: false, entry: { type: "checkBox", value: false } },
  { value: true, entry: { type: "switcher" } },
  { value: "b", entry: { type: "dropDown", values: [{ value: "a" }, { value: "b" }] } },
  { value: "b", entry: { type: "dropDown", values: [{ value: "b" }], emptyInit: true } },
  { value: 17, entry: { type: "static", value: 17 } },
];

/**
 * Keys and wishes are drawn independently, so "birth_date" may well be a checkbox in some form. A
 * key must stand here only once, because `values` holds one value for each key.
 */
const keys = [
  ...["username", "email", "password", "address", "city", "promo_code", "zip_code", "gender"],
  ...["occupation", "birth_date", "personal_id", "first_name", "last_name", "income_source"],
  ...["btag", "iban", "agree", "tccheckbox", "province", "doc_number", "doc_type", "birth_city"],
];

/** A form of several steps, in which fields depend on earlier and on later ones. */
function makeForm(random: Random) {
  // What the player wants to enter, by key. The test compares it with what was sent.
  const values = new Map<string, Json>();
  const entries: JsonObject[] = [];
  const chance = (share: number) => random.next() < share;
  // Takes about 13 of the 22 keys. The list is complete before the loop starts, so a condition can
  // name a field that comes later.
  const chosen = keys.filter(() => chance(0.6)).map((key) => ({ key, ...random.pick(wishes) }));
  for (const { key, value, entry } of chosen) {
    values.set(key, value);
    const other = random.pick(chosen);
    // The other field's wanted value meets the condition once that field is filled in. No wish has
    // the value "something else", so such a condition isn't met by filling in the form.
    const accepted = [chance(0.7) ? other.value : "something else"];
    // A field never depends on itself. Of the others, about 40% get a condition, which is then
    // used for visibility, for being enabled, for both or for neither.
    const condition = other.key === key || chance(0.6) ? undefined : accepted;
    entries.push({
      ...entry,
      keys: [key],
      ...(condition && chance(0.7) && { visible_on: { key: other.key, eq: condition } }),
      ...(condition && chance(0.3) && { enable_on: { key: [other.key], eq: condition } }),
    });
  }

  // The phone's country code comes from the country field, wherever that is.
  const asksForCountry = chance(0.7);
  const multi_country = chance(0.5);
  const isOptional = chance(0.5);
  const phone = { type: "phone", keys: ["phone"], default_country_code: "+49", multi_country };
  entries.push({ ...phone, validators: rules(...(isOptional ? [] : ["minLength6"])) });
  values.set("phone", "600700800");
  if (asksForCountry) {
    const country = { type: "country", keys: ["country_code"], in_countries: ["AM", "PL"] };
    entries.push({ ...country, updatePhoneSettings: !multi_country });
    values.set("country_code", "PL");
  }

  // Three levels: steps, the groups of fields in a step, and the entries in a group.
  const steps: JsonObject[][][] = [[]];
  // Shuffles the entries, so the country may come after the phone, and a field before the one it
  // depends on.
  for (const entry of entries.sort(() => random.next() - 0.5)) {
    if (chance(0.15)) steps.push([]);
    // A step without a group always gets one first. Otherwise the optional chaining on the next
    // line would silently drop the entry, and the form would lack a field that `values` expects.
    if (chance(0.7) || !steps.at(-1)?.length) steps.at(-1)?.push([]);
    steps.at(-1)?.at(-1)?.push(entry);
  }
  const registration: Json = steps.map((fields) => ({ fields }));
  // The number as it should be sent, without "+": 48600700800 if the country field is there and
  // set to "PL", or else 49600700800 from the default country code.
  return { registration, values, wholePhone: `${asksForCountry ? "48" : "49"}600700800` };
}

/** Fills in visible, empty fields as a player would, and yields each one. */
function* fillIn(controller: RegistrationController, values: ReadonlyMap<string, Json>) {
  // A missing value counts as "", so a field whose wanted value is "" is already done when it's
  // empty. The comparison is strict: the number 17 wouldn't match the text "17".
  const find = ({ definition, isShown, canChange, value }: FormFieldState) =>
    isShown && canChange && (value ?? "") !== values.get(definition.keys[0] ?? "");
  // Searches the step afresh after each field, since a new value can show or enable fields before
  // or after it. A field that doesn't take its wanted value would be found again and again, and
  // the loop wouldn't end.
  for (let field = controller.step?.fields.find(find); field; ) {
    const [key = ""] = field.definition.keys;
    const value = values.get(key);
    // The phone gets the number without its country code, which the form has to add by itself.
    if (field instanceof PhoneFieldState) field.type(String(value));
    else field.setValue(value);
    if (field.definition.settings.type === "password") field.setConfirmation(String(value));
    yield key;
    field = controller.step?.fields.find(find);
  }
}

test("whoever fills in a form correctly gets through, however it's made", async () => {
  const backend = new FakeBackend();
  const session = {
    isLoading: false,
    expectNewcomer: vi.fn(),
    loginWithCredentials: vi.fn(),
    addListener: () => () => undefined,
  };
  const account = new AccountOpening(backend, session, new FakePhone().preferences);
  onTestFinished(() => account.dispose());
  const sms = { askForVerificationCode: vi.fn() };

  for (let seed = 1; seed <= 300; seed++) {
    const random = new Random(seed);
    const { registration, values, wholePhone } = makeForm(random);
    setSiteConfigJson({ registration });
    const controller = new RegistrationController(backend, account, sms, () => undefined);
    // Covers a failed expectation, which would skip the call at the end of the loop. After a pass
    // both calls run, so `dispose` has to bear a second one.
    onTestFinished(() => controller.dispose());
    controller.initForm({});
    const { form } = controller;

    const filled = new Set<string>();
    let sent: JsonObject | undefined;
    // The limit turns a form that can't be completed into a failure with its seed, in place of an
    // endless loop.
    for (let taps = 0; taps < 60 && !sent; taps++) {
      for (const key of fillIn(controller, values)) filled.add(key);
      // About one tap in five goes back, so steps are also left and entered again with values in
      // them.
      if (random.next() < 0.2) controller.goBack();
      else await controller.goOn();
      const command = backend.takeSent().find(({ command }) => command === "register_user");
      sent = command?.params?.user_info as JsonObject | undefined;
    }
    // Answers this registration before the next form uses the same account.
    backend.answer("REGISTRATION", { details: { uid: seed } });

    // Looks at every key that was filled in at some time, even if its field has been hidden since.
    // A field that is shown must be sent with the wanted value, and a hidden one must be missing
    // or empty.
    const wrong = [...filled].filter((key) => {
      const wanted = key === "phone" ? wholePhone : values.get(key);
      return (sent?.[key] ?? "") !== (form?.find(key)?.isShown ? wanted : "");
    });
    // The seed is on both sides only so that a failure prints it.
    expect({ seed, isSent: sent !== undefined, wrong }).toEqual({ seed, isSent: true, wrong: [] });
    controller.dispose();
  }
});
