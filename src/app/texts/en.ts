import backend from "@/core/backend/texts/en.json";
import config from "@/core/config/texts/en.json";
import feedback from "@/core/feedback/texts/en.json";
import forms from "@/core/forms/texts/en.json";
import { mergeTexts } from "@/core/localization/mergeTexts";
import sportCatalog from "@/core/sport/catalog/texts/en.json";
import auth from "@/features/auth/texts/en.json";
import betslip from "@/features/betslip/texts/en.json";
import casino from "@/features/casino/texts/en.json";
import content from "@/features/content/texts/en.json";
import favorites from "@/features/favorites/texts/en.json";
import home from "@/features/home/texts/en.json";
import myBets from "@/features/my_bets/texts/en.json";
import notices from "@/features/notices/texts/en.json";
import racing from "@/features/racing/texts/en.json";
import registration from "@/features/registration/texts/en.json";
import results from "@/features/results/texts/en.json";
import rewards from "@/features/rewards/texts/en.json";
import search from "@/features/search/texts/en.json";
import settings from "@/features/settings/texts/en.json";
import sportComponents from "@/features/sport/components/texts/en.json";
import sportEvent from "@/features/sport/event/texts/en.json";
import sport from "@/features/sport/texts/en.json";
import wallet from "@/features/wallet/texts/en.json";
import web from "@/features/web/texts/en.json";
import captcha from "@/shell/captcha/texts/en.json";
import start from "@/shell/startup/texts/en.json";
import shell from "@/shell/texts/en.json";
import uiKit from "@/ui_kit/texts/en.json";

/** The English texts of every feature. */
export const en = mergeTexts(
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
