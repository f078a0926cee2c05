import { pickCountries } from "./countryOptions";
import { dropHomeZeros } from "./dropHomeZeros";
import type { PhoneSettings } from "./FieldOption";
import type { FieldValidator } from "./FieldValidator";
import { type FieldDefinition, type FindValue, FormFieldState } from "./FormFieldState";
import type { FieldSettings } from "./fieldEntries";
import { type PhoneCodeEntry, phoneCodeTable } from "./phoneCodeTable";

const allCodes = new Map(Object.entries(phoneCodeTable));

/** A phone number. `value` is the national number, `prefix` the country's code before it. */
export class PhoneFieldState extends FormFieldState {
  /** The countries whose codes can be chosen. */
  readonly codes: ReadonlyMap<string, PhoneCodeEntry>;
  /** ISO code of the prefix's country; `undefined` while unknown. */
  country?: string;
  /** The number's format, as set by the choice in another field. */
  phoneSettings?: PhoneSettings;

  private isForgotten = false;

  constructor(
    definition: FieldDefinition,
    findValue: FindValue,
    readonly settings: FieldSettings<"phone">,
  ) {
    super(definition, findValue);
    this.codes = pickCountries(allCodes, settings);
    this.country = findOnlyCountry(settings.defaultCountryCode);
    this.validators = [this.codeRule, ...definition.validators];
  }

  /** "+49", or just "+" if the player also has to type the country's code. */
  get prefix(): string {
    const { multiCountry, defaultCountryCode } = this.settings;
    const chosen = multiCountry ? this.codes.get(this.country ?? "") : this.phoneSettings;
    return (chosen ?? { prefix: defaultCountryCode }).prefix || "+";
  }

  /** In the backend's format: the country's code without "+", then the number. */
  override get sentValue(): string {
    const digits = String(this.value ?? "");
    return digits && this.prefix.replaceAll("+", "") + digits;
  }

  /** Takes what the player typed, without the leading zeros that are only dialled within the country. */
  readonly type = (digits: string) => {
    this.isForgotten = false;
    this.setValue(dropHomeZeros(this.prefix, digits));
  };

  /**
   * Takes a number from elsewhere, with its country's code or without: "+48 600 700 800" or "600700800".
   * One from a country that the field doesn't offer is ignored: with another code it would be somebody
   * else's number.
   */
  takeWhole(number: string) {
    const digits = number.replace(/\D/g, "");
    // In a link, a plus that isn't escaped reads as a space.
    if (!/^[+ ]|^00/.test(number)) return this.type(digits);
    const whole = digits.replace(/^00/, "");
    const isBehind = (prefix: string) => whole.startsWith(prefix.slice(1));
    if (this.settings.multiCountry && !isBehind(this.prefix)) {
      const [country] = [...this.codes].find(([, { prefix }]) => isBehind(prefix)) ?? [];
      if (country) this.chooseCountry(country);
    }
    if (isBehind(this.prefix)) this.type(whole.slice(this.prefix.length - 1));
  }

  /** Changes the country's code, if the field offers it. A guess never replaces the player's choice. */
  readonly chooseCountry = (code: string, isGuess = false) => {
    if (!this.codes.has(code) || code === this.country || (isGuess && this.isChosen)) return;
    this.country = code;
    if (!isGuess) this.type(String(this.value ?? ""));
    this.notify();
  };

  /** Sets the number's format after a choice in another field. */
  takePhoneSettings(settings: PhoneSettings | undefined, country: string | undefined) {
    this.phoneSettings = settings;
    const { validators } = this.definition;
    this.validators = [this.codeRule, ...validators, ...(settings?.validators ?? [])];
    if (!this.settings.multiCountry) this.country = country ?? findOnlyCountry(this.prefix);
    this.notify();
  }

  /**
   * Clears the number after another country was chosen. The next validation fails once to tell the
   * player, even if the field is optional.
   */
  forget() {
    if (!this.value) return;
    this.isForgotten = true;
    this.setValue("");
  }

  override validate(): boolean {
    if (!super.validate()) return false;
    if (!this.isForgotten || !this.isShown) return true;
    this.isForgotten = false;
    this.setError({ key: "REGISTRATION.VALIDATORS.PHONE_AGAIN" });
    return false;
  }

  /** Whether the code changes along with the country that the player chooses in the form. */
  get followsCountry(): boolean {
    return this.settings.multiCountry && this.settings.updateByCountryChange;
  }

  private readonly codeRule: FieldValidator = {
    check: (digits) => {
      const isWhole = digits === "" || this.prefix !== "+" || startsWithCode(`+${digits}`);
      return isWhole ? undefined : { key: "REGISTRATION.VALIDATORS.PHONE_CODE" };
    },
  };
}

const startsWithCode = (number: string) =>
  [...allCodes.values()].some(({ prefix }) => number.startsWith(prefix));

/** `undefined` if several countries share the code. */
function findOnlyCountry(prefix: string): string | undefined {
  const [country, ...others] = [...allCodes].filter(([, entry]) => entry.prefix === prefix);
  return others.length === 0 ? country?.[0] : undefined;
}
