import { mergeTexts } from "@/core/localization/mergeTexts";
import shell from "@/shell/texts/en.json";

/** The English texts of every feature. */
export const en = mergeTexts(shell);
