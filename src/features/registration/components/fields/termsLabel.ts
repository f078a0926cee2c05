import { translate } from "@/core/localization/translate";
import type { InformationPageKind, PageArguments } from "@/core/navigation/pages";

const kinds: readonly InformationPageKind[] = ["privacyPolicy", "amlPolicy", "termsAndConditions"];

/**
 * A name in braces, such as "{privacyPolicy}": the kind or id of an information page to link to, or the
 * key of a plain text.
 */
const reference = /\{([^{}]*)\}/g;

const titleOf = (name: string) => translate(`REGISTRATION.FIELD.TERM_COND.${name}`);

/** The page for a reference; `undefined` for those that are only text. */
function findPage(name: string): PageArguments<"InformationPage"> {
  const kind = kinds.find((kind) => kind.toLowerCase() === name.toLowerCase());
  if (kind) return { kind, title: titleOf(name) };
  return /^\d+$/.test(name) ? { slug: name, title: titleOf(name) } : undefined;
}

/** Splits the label of a checkbox into texts and links. */
export function readTermsLabel(label: string) {
  // Not all labels have spaces around the braces.
  const spaced = label
    .replace(/([\p{L}\p{N},.;:}])\{/gu, "$1 {")
    .replace(/\}(?=[\p{L}\p{N}])/gu, "} ");
  return {
    words: spaced.replace(reference, (_, name: string) => titleOf(name)),
    text: spaced.replace(reference, (all, name: string) => (findPage(name) ? all : titleOf(name))),
    pattern: reference,
    readLink: ([, name = ""]: RegExpExecArray) => ({ words: titleOf(name), target: name }),
    findPage,
  };
}
