import backend from "@/core/backend/texts/ar.json";
import config from "@/core/config/texts/ar.json";
import feedback from "@/core/feedback/texts/ar.json";
import { mergeTexts } from "@/core/localization/mergeTexts";
import auth from "@/features/auth/texts/ar.json";
import sportCatalog from "@/features/sport/catalog/texts/ar.json";
import sportComponents from "@/features/sport/components/texts/ar.json";
import sportEvent from "@/features/sport/event/texts/ar.json";
import sport from "@/features/sport/texts/ar.json";
import captcha from "@/shell/captcha/texts/ar.json";
import start from "@/shell/startup/texts/ar.json";
import shell from "@/shell/texts/ar.json";
import uiKit from "@/ui_kit/texts/ar.json";

/** The Arabic texts. What they lack is shown in English. */
export const ar = mergeTexts(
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
