/*
 * Reads a form's JSON document from the outside in: pages become steps, their lists become groups,
 * and each usable entry becomes the state of one field. An entry needs a known key and readable
 * settings; its rules, conditions, options and initial value are then gathered into one
 * definition, from which the field is created. Fields see each other's values through a shared
 * lookup in the finished form, which conditions and linked rules need.
 */
import type { Json, JsonObject } from "@/core/backend/protocol";
import { isJsonObject } from "../parsing/isJsonObject";
import { listOf } from "../parsing/listOf";
import { DynamicFormStep } from "./DynamicFormStep";
import { type FieldDefinition, type FindValue, FormFieldState } from "./FormFieldState";
import { parseEnableOn, parseVisibleOn } from "./fieldConditions";
import { type AnyFieldSettings, readFieldSettings } from "./fieldEntries";
import { findFirstChoice, findOptions } from "./fieldOptions";
import { foreignSignRule } from "./foreignSignRule";
import { PhoneFieldState } from "./PhoneFieldState";
import { parseFieldValidators } from "./parseFieldValidators";
import { RegistrationForm } from "./RegistrationForm";
import { findRegistrationFieldKey } from "./registrationFieldKeys";

/**
 * Builds a form from its JSON document in the site configuration. Unreadable parts are reported and left
 * out.
 */
export function parseRegistrationForm(document: readonly Json[]): RegistrationForm {
  // Refers to `form`, which is assigned only after all fields have been created. A call before
  // that would throw, so a field mustn't look up another's value in its constructor.
  const findValue: FindValue = (key) => form.find(key)?.value;
  // Filtered before the pages are counted, so that an unreadable entry at the end can't keep the
  // last real page from being the last step.
  const pages = document.filter(isJsonObject);
  const steps = pages.map((page, index) => {
    const groups = listOf(page.fields).map((group) =>
      listOf(group)
        .filter(isJsonObject)
        .flatMap((entry) => parseField(entry, findValue)),
    );
    const isLastStep = index === pages.length - 1;
    return new DynamicFormStep(groups, isLastStep, page.showBottomBanners === true);
  });
  const form = new RegistrationForm(
    steps,
    pages.some(({ showExitDialog }) => showExitDialog === true),
  );
  return form;
}

function parseField(entry: JsonObject, findValue: FindValue): readonly FormFieldState[] {
  // Unknown keys drop out singly: an entry with one known and one unknown key stays, with the
  // known one.
  const keys = listOf(entry.keys).flatMap((key) => findRegistrationFieldKey(String(key)) ?? []);
  // Without a known key the settings aren't even read, so nothing in them is reported.
  const settings = keys.length > 0 ? readFieldSettings(entry) : undefined;
  return settings ? [createField(define(entry, settings, keys), findValue)] : [];
}

function createField(definition: FieldDefinition, findValue: FindValue): FormFieldState {
  const { settings } = definition;
  return settings.type === "phone"
    ? new PhoneFieldState(definition, findValue, settings)
    : new FormFieldState(definition, findValue);
}

function define(
  entry: JsonObject,
  settings: AnyFieldSettings,
  keys: FieldDefinition["keys"],
): FieldDefinition {
  const { type } = settings;
  const isFlag = type === "checkBox" || type === "switcher";
  // Texts and titles need a known key to get this far, but lose it in the definition, as they have
  // no value to look up.
  const holdsValue = type !== "text" && type !== "title";
  // Texts, titles and static values are never validated, even if the form's JSON document has rules for
  // them.
  const rules = holdsValue && type !== "static" ? entry.validators : undefined;
  // The kind decides which rules are understood: for a box or a switch, everything but "required"
  // is left out.
  const validators = parseFieldValidators(rules, isFlag ? "flag" : "text");
  // Needed before the initial value, which falls back on the first choice among these options.
  const options = findOptions(settings);
  return {
    settings,
    keys: holdsValue ? keys : [],
    validators: type === "password" ? [foreignSignRule, ...validators] : validators,
    visibleOn: parseVisibleOn(entry.visible_on),
    enableOn: ["string", "checkBox"].includes(type) ? parseEnableOn(entry.enable_on) : undefined,
    isReadOnly: entry.disable === true && mayBeReadOnly(settings),
    isHidden: type === "string" && entry.hide === true,
    options,
    initialValue: findInitialValue(entry, settings) ?? findFirstChoice(settings, options),
  };
}

/**
 * Whether `disable` in the form's JSON document makes this type of field read-only. Other types ignore
 * it.
 */
const mayBeReadOnly = ({ type }: AnyFieldSettings) =>
  ["string", "date", "dropDown", "currency", "country", "fastRegistrationFr"].includes(type);

/**
 * Undefined makes the caller fall back on the first choice, whereas `false` and an empty text are
 * kept. A box starts ticked only for the boolean `true`, and a switch starts off whatever the
 * document says.
 */
function findInitialValue({ value }: JsonObject, settings: AnyFieldSettings): Json | undefined {
  if (settings.type === "checkBox") return value === true;
  if (settings.type === "switcher") return false;
  if (settings.type === "string") return settings.initValue;
  return settings.type === "static" ? value : undefined;
}
