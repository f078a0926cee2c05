import type { Texts } from "@/core/localization/translate";

/** Texts in languages that only this brand has, by language code: `da: async () => danish`. */
export const ownTexts: Readonly<Record<string, () => Promise<Texts>>> = {};
