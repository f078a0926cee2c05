/*
 * Maps page names to functions that import a screen when they're called, so listing a screen here
 * doesn't load its code.
 */
import type { Routes } from "@/core/navigation/PageProps";

/**
 * The keys are the names given to `openPage` and `openSheet`, so rename them together with those
 * calls. The import paths stay literal, as bundlers need that to find the modules.
 */
export const betslipRoutes: Routes = {
  AccumulatorBonusPage: async () =>
    (await import("./screens/AccumulatorBonusPage")).AccumulatorBonusPage,
  BonusChooserPage: async () => (await import("./screens/BonusChooserPage")).BonusChooserPage,
  DudBuilderStakePage: async () =>
    (await import("./screens/DudBuilderStakePage")).DudBuilderStakePage,
  ExpandedCouponPage: async () => (await import("./screens/ExpandedCouponPage")).ExpandedCouponPage,
  ExpandedSingleWidget: async () =>
    (await import("./screens/ExpandedSingleWidget")).ExpandedSingleWidget,
  ForecastStakePage: async () => (await import("./screens/ForecastStakePage")).ForecastStakePage,
  FreeDudInfoPage: async () => (await import("./screens/FreeDudInfoPage")).FreeDudInfoPage,
  PredefinedMultiplesPage: async () =>
    (await import("./screens/PredefinedMultiplesPage")).PredefinedMultiplesPage,
  QuickDudEditWidget: async () => (await import("./screens/QuickDudEditWidget")).QuickDudEditWidget,
  // Opened by `QuickBet` when bets stay under way for longer than its `shortWait`.
  QuickDudLoadingSheet: async () =>
    (await import("./screens/QuickDudLoadingSheet")).QuickDudLoadingSheet,
  SharedDudPage: async () => (await import("./screens/SharedDudPage")).SharedDudPage,
};
