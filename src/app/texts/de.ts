import backend from "@/core/backend/texts/de.json";
import config from "@/core/config/texts/de.json";
import feedback from "@/core/feedback/texts/de.json";
import forms from "@/core/forms/texts/de.json";
import { mergeTexts } from "@/core/localization/mergeTexts";
import sportCatalog from "@/core/sport/catalog/texts/de.json";
import auth from "@/features/auth/texts/de.json";
import betslip from "@/features/betslip/texts/de.json";
import casino from "@/features/casino/texts/de.json";
import content from "@/features/content/texts/de.json";
import favorites from "@/features/favorites/texts/de.json";
import home from "@/features/home/texts/de.json";
import myBets from "@/features/my_bets/texts/de.json";
import notices from "@/features/notices/texts/de.json";
import racing from "@/features/racing/texts/de.json";
import registration from "@/features/registration/texts/de.json";
import results from "@/features/results/texts/de.json";
import rewards from "@/features/rewards/texts/de.json";
import search from "@/features/search/texts/de.json";
import settings from "@/features/settings/texts/de.json";
import sportComponents from "@/features/sport/components/texts/de.json";
import sportEvent from "@/features/sport/event/texts/de.json";
import sport from "@/features/sport/texts/de.json";
import wallet from "@/features/wallet/texts/de.json";
import web from "@/features/web/texts/de.json";
import captcha from "@/shell/captcha/texts/de.json";
import start from "@/shell/startup/texts/de.json";
import shell from "@/shell/texts/de.json";
import uiKit from "@/ui_kit/texts/de.json";

/** The German texts. What they lack is shown in English. */
export const de = mergeTexts(
  backend,
  config,
  feedback,
  forms,
  auth,
  betslip,
  myBets,
  home,
  content,
  notices,
  web,
  casino,
  wallet,
  registration,
  settings,
  racing,
  search,
  results,
  favorites,
  rewards,
  sportCatalog,
  sportComponents,
  sport,
  sportEvent,
  captcha,
  shell,
  start,
  uiKit,
);
