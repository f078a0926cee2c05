import backend from "@/core/backend/texts/ar.json";
import config from "@/core/config/texts/ar.json";
import feedback from "@/core/feedback/texts/ar.json";
import forms from "@/core/forms/texts/ar.json";
import { mergeTexts } from "@/core/localization/mergeTexts";
import sportCatalog from "@/core/sport/catalog/texts/ar.json";
import auth from "@/features/auth/texts/ar.json";
import betslip from "@/features/betslip/texts/ar.json";
import casino from "@/features/casino/texts/ar.json";
import content from "@/features/content/texts/ar.json";
import favorites from "@/features/favorites/texts/ar.json";
import home from "@/features/home/texts/ar.json";
import myBets from "@/features/my_bets/texts/ar.json";
import notices from "@/features/notices/texts/ar.json";
import racing from "@/features/racing/texts/ar.json";
import registration from "@/features/registration/texts/ar.json";
import results from "@/features/results/texts/ar.json";
import rewards from "@/features/rewards/texts/ar.json";
import search from "@/features/search/texts/ar.json";
import settings from "@/features/settings/texts/ar.json";
import sportComponents from "@/features/sport/components/texts/ar.json";
import sportEvent from "@/features/sport/event/texts/ar.json";
import sport from "@/features/sport/texts/ar.json";
import wallet from "@/features/wallet/texts/ar.json";
import web from "@/features/web/texts/ar.json";
import captcha from "@/shell/captcha/texts/ar.json";
import start from "@/shell/startup/texts/ar.json";
import shell from "@/shell/texts/ar.json";
import uiKit from "@/ui_kit/texts/ar.json";

/** The Arabic texts. What they lack is shown in English. */
export const ar = mergeTexts(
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
