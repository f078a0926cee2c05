import type { Routes } from "@/core/navigation/PageProps";
import { authRoutes } from "@/features/auth/routes";
import { betslipRoutes } from "@/features/betslip/routes";
import { casinoRoutes } from "@/features/casino/routes";
import { contentRoutes } from "@/features/content/routes";
import { favoritesRoutes } from "@/features/favorites/routes";
import { homeRoutes } from "@/features/home/routes";
import { myBetsRoutes } from "@/features/my_bets/routes";
import { noticesRoutes } from "@/features/notices/routes";
import { racingRoutes } from "@/features/racing/routes";
import { registrationRoutes } from "@/features/registration/routes";
import { resultsRoutes } from "@/features/results/routes";
import { rewardsRoutes } from "@/features/rewards/routes";
import { searchRoutes } from "@/features/search/routes";
import { settingsRoutes } from "@/features/settings/routes";
import { sportRoutes } from "@/features/sport/routes";
import { walletRoutes } from "@/features/wallet/routes";
import { webRoutes } from "@/features/web/routes";
import { shellRoutes } from "@/shell/routes";
import { LoadPage } from "./startup/LoadPage";

/** Every page that a feature has built. */
export const routes: Routes = {
  LoadPage: async () => LoadPage,
  ...shellRoutes,
  ...authRoutes,
  ...betslipRoutes,
  ...myBetsRoutes,
  ...homeRoutes,
  ...contentRoutes,
  ...noticesRoutes,
  ...webRoutes,
  ...casinoRoutes,
  ...walletRoutes,
  ...registrationRoutes,
  ...settingsRoutes,
  ...racingRoutes,
  ...searchRoutes,
  ...resultsRoutes,
  ...favoritesRoutes,
  ...rewardsRoutes,
  ...sportRoutes,
};
