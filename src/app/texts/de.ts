import backend from "@/core/backend/texts/de.json";
import config from "@/core/config/texts/de.json";
import feedback from "@/core/feedback/texts/de.json";
import { mergeTexts } from "@/core/localization/mergeTexts";
import auth from "@/features/auth/texts/de.json";
import sportCatalog from "@/features/sport/catalog/texts/de.json";
import sportComponents from "@/features/sport/components/texts/de.json";
import sportEvent from "@/features/sport/event/texts/de.json";
import sport from "@/features/sport/texts/de.json";
import captcha from "@/shell/captcha/texts/de.json";
import start from "@/shell/startup/texts/de.json";
import shell from "@/shell/texts/de.json";
import uiKit from "@/ui_kit/texts/de.json";

/** The German texts. What they lack is shown in English. */
export const de = mergeTexts(
  backend,
  config,
  feedback,
  auth,
  sportCatalog,
  sportComponents,
  sport,
  sportEvent,
  captcha,
  shell,
  start,
  uiKit,
);
