/*
 * The `Record` type makes the compiler reject a tab that has no title key.
 */
import type { CouponTab } from "@/core/config/couponTabs";

export const couponTabTitles: Readonly<Record<CouponTab, string>> = {
  complexTab: "COUPON.TAB_COMPLEX",
  singleTab: "COUPON.TAB_SINGLE",
  multipleTab: "COUPON.TAB_MULTIPLE",
  systemTab: "COUPON.TAB_SYSTEM",
  chainTab: "COUPON.TAB_CHAIN",
};
