import type { RootRow } from "./RootControllers";
import { betslipRows } from "./services/registerBetslip";
import { casinoRows } from "./services/registerCasino";
import { contentRows } from "./services/registerContent";
import { coreRows } from "./services/registerCore";
import { favoritesRows } from "./services/registerFavorites";
import { homeRows } from "./services/registerHome";
import { myBetsRows } from "./services/registerMyBets";
import { noticesRows } from "./services/registerNotices";
import { playerRows } from "./services/registerPlayer";
import { racingRows } from "./services/registerRacing";
import { registrationRows } from "./services/registerRegistration";
import { resultsRows } from "./services/registerResults";
import { rewardsRows } from "./services/registerRewards";
import { searchRows } from "./services/registerSearch";
import { settingsRows } from "./services/registerSettings";
import { shellRows } from "./services/registerShell";
import { sportRows } from "./services/registerSport";
import { walletRows } from "./services/registerWallet";
import { webRows } from "./services/registerWeb";

/** Every controller that lives as long as the app. Eager ones start in this order. */
export const rootTable: readonly RootRow[] = [
  ...coreRows,
  ...playerRows,
  ...settingsRows,
  ...sportRows,
  ...betslipRows,
  ...myBetsRows,
  ...homeRows,
  ...contentRows,
  ...noticesRows,
  ...webRows,
  ...casinoRows,
  ...walletRows,
  ...registrationRows,
  ...racingRows,
  ...searchRows,
  ...resultsRows,
  ...favoritesRows,
  ...rewardsRows,
  ...shellRows,
];
