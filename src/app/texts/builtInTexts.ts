import { ownTexts } from "@/core/brand/ownTexts";
import { mergeTexts } from "@/core/localization/mergeTexts";
import type { BuiltInTexts } from "@/core/localization/RemoteTranslationsLoader";
import { features } from "../features";
import { frameTexts } from "./frameTexts";

const all = [...frameTexts, ...features.flatMap(({ texts }) => texts ?? [])];

const load = (language: "de" | "ar") => async () =>
  mergeTexts(...all.map((texts) => texts[language]()));

/**
 * The texts that are built into the app. English is loaded at once, another language when it's chosen.
 * Texts that the language lacks are shown in English.
 */
export const builtInTexts: BuiltInTexts = {
  english: mergeTexts(...all.map(({ en }) => en)),
  others: { de: load("de"), ar: load("ar"), ...ownTexts },
};
