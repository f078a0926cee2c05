import { account } from "./features/account";
import { achievements } from "./features/achievements";
import { appUpdate } from "./features/appUpdate";
import { backend } from "./features/backend";
import { balance } from "./features/balance";
import { bankAccounts } from "./features/bankAccounts";
import { betslip } from "./features/betslip";
import { casino } from "./features/casino";
import { casinoHighlights } from "./features/casinoHighlights";
import { casinoProducts } from "./features/casinoProducts";
import { chat } from "./features/chat";
import { content } from "./features/content";
import { developer } from "./features/developer";
import type { Feature } from "./features/Feature";
import { favorites } from "./features/favorites";
import { gamePage } from "./features/gamePage";
import { home } from "./features/home";
import { loyalty } from "./features/loyalty";
import { myBets } from "./features/myBets";
import { nft } from "./features/nft";
import { notices } from "./features/notices";
import { onboarding } from "./features/onboarding";
import { player } from "./features/player";
import { quickLinks } from "./features/quickLinks";
import { racing } from "./features/racing";
import { registration } from "./features/registration";
import { responsibleGaming } from "./features/responsibleGaming";
import { results } from "./features/results";
import { rewards } from "./features/rewards";
import { bonuses } from "./features/rewards/bonuses";
import { bonusHistory } from "./features/rewards/bonusHistory";
import { bonusRequests } from "./features/rewards/bonusRequests";
import { cashback } from "./features/rewards/cashback";
import { codes } from "./features/rewards/codes";
import { freeSpins } from "./features/rewards/freeSpins";
import { journeys } from "./features/rewards/journeys";
import { promotions } from "./features/rewards/promotions";
import { search } from "./features/search";
import { settings } from "./features/settings";
import { shell } from "./features/shell";
import { sport, sportComponents } from "./features/sport";
import { stars } from "./features/stars";
import { tournaments } from "./features/tournaments";
import { verification } from "./features/verification";
import { wallet } from "./features/wallet";
import { web } from "./features/web";

/** All features of the app. Their eager controllers start in this order. */
export const features: readonly Feature[] = [
  backend,
  player,
  settings,
  sport,
  sportComponents,
  gamePage,
  betslip,
  myBets,
  home,
  quickLinks,
  content,
  notices,
  web,
  casino,
  casinoHighlights,
  casinoProducts,
  tournaments,
  wallet,
  bankAccounts,
  registration,
  racing,
  search,
  results,
  stars,
  favorites,
  rewards,
  bonuses,
  freeSpins,
  bonusHistory,
  codes,
  bonusRequests,
  promotions,
  cashback,
  journeys,
  ...responsibleGaming,
  ...account,
  ...verification,
  ...loyalty,
  achievements,
  nft,
  chat,
  onboarding,
  appUpdate,
  developer,
  balance,
  shell,
];
