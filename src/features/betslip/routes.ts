import type { Routes } from "@/core/navigation/PageProps";

export const betslipRoutes: Routes = {
  ExpandedCouponPage: async () => (await import("./screens/ExpandedCouponPage")).ExpandedCouponPage,
};
