import type { Routes } from "@/core/navigation/PageProps";

export const betslipRoutes: Routes = {
  AccumulatorBonusPage: async () =>
    (await import("./screens/AccumulatorBonusPage")).AccumulatorBonusPage,
  BonusChooserPage: async () => (await import("./screens/BonusChooserPage")).BonusChooserPage,
  ExpandedCouponPage: async () => (await import("./screens/ExpandedCouponPage")).ExpandedCouponPage,
  ExpandedSingleWidget: async () =>
    (await import("./screens/ExpandedSingleWidget")).ExpandedSingleWidget,
  FreeDudInfoPage: async () => (await import("./screens/FreeDudInfoPage")).FreeDudInfoPage,
};
