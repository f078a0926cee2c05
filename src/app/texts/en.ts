import backend from "@/core/backend/texts/en.json";
import { mergeTexts } from "@/core/localization/mergeTexts";
import captcha from "@/shell/captcha/texts/en.json";
import shell from "@/shell/texts/en.json";
import uiKit from "@/ui_kit/texts/en.json";

/** The English texts of every feature. */
export const en = mergeTexts(backend, captcha, shell, uiKit);
