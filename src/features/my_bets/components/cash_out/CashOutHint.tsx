import { translate } from "@/core/localization/translate";
import { AppText } from "@/ui_kit/text/AppText";
import { InlineLink } from "@/ui_kit/text/InlineLink";
import { openCashoutChangesSettings } from "../../cash_out/cashOutPages";

/** A caption below buttons: the offer may change, with a link to the setting for that. */
export const CashOutHint = () => (
  <AppText size="caption" color="textSecondary">
    {translate("COUPON.CASH_OUT.CASH_OUT_DESCRIPTION")}{" "}
    <InlineLink size="caption" onPress={openCashoutChangesSettings}>
      {translate("COUPON.CASH_OUT.CASH_OUT_LINK")}
    </InlineLink>
  </AppText>
);
