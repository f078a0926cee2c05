import { translate } from "@/core/localization/translate";
import type { InformationPageKind, PageArguments } from "@/core/navigation/pages";

const kinds: readonly InformationPageKind[] = ["privacyPolicy", "amlPolicy", "termsAndConditions"];

/** A text of the site's editors that a label names in braces: one of the known kinds, or a page's number. */
const reference = /\{([^{}]*)\}/g;

const titleOf = (name: string) => translate(`REGISTRATION.FIELD.TERM_COND.${name}`);

/** Where a reference leads; some are only words. */
function findPage(name: string): PageArguments<"InformationPage"> {
  const kind = kinds.find((kind) => kind.toLowerCase() === name.toLowerCase());
  if (kind) return { kind, title: titleOf(name) };
  return /^\d+$/.test(name) ? { slug: name, title: titleOf(name) } : undefined;
}

/** The label of a box that players tick: its words, and the pages that some of them open. */
export function readTermsLabel(label: string) {
  // Some labels have blanks around the braces, some don't.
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
