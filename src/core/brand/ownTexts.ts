import type { Texts } from "@/core/localization/translate";

/** Languages that only this brand speaks, by the code of their texts: `da: async () => danish`. */
export const ownTexts: Readonly<Record<string, () => Promise<Texts>>> = {};
