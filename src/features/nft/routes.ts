/*
 * Maps page names to loaders, which import a page's module only when called.
 */
import type { Routes } from "@/core/navigation/PageProps";

export const nftRoutes: Routes = {
  NftRewardsPage: async () => (await import("./screens/NftRewardsPage")).NftRewardsPage,
  NftWithdrawalPage: async () => (await import("./screens/NftWithdrawalPage")).NftWithdrawalPage,
};
