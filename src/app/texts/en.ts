import backend from "@/core/backend/texts/en.json";
import config from "@/core/config/texts/en.json";
import feedback from "@/core/feedback/texts/en.json";
import { mergeTexts } from "@/core/localization/mergeTexts";
import auth from "@/features/auth/texts/en.json";
import sportCatalog from "@/features/sport/catalog/texts/en.json";
import sportComponents from "@/features/sport/components/texts/en.json";
import sportEvent from "@/features/sport/event/texts/en.json";
import sport from "@/features/sport/texts/en.json";
import captcha from "@/shell/captcha/texts/en.json";
import start from "@/shell/startup/texts/en.json";
import shell from "@/shell/texts/en.json";
import uiKit from "@/ui_kit/texts/en.json";

/** The English texts of every feature. */
export const en = mergeTexts(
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
