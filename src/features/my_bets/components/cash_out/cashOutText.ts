import { translate } from "@/core/localization/translate";

/** "Cash out 9.50 €"; without an offer, only "Cash out". */
export const cashOutText = (place: "CASH_OUT" | "DUD_CARD", offer: string): string =>
  offer === ""
    ? translate("COUPON.CASH_OUT.TITLE")
    : translate(`COUPON.${place}.CASH_OUT`, { cash_out: offer, currency: "" });
