import { translate } from "@/core/localization/translate";
import { AppText } from "@/ui_kit/text/AppText";
import { InlineLink } from "@/ui_kit/text/InlineLink";
import { openCashoutChangesSettings } from "../../cash_out/cashOutPages";

/** What may happen to the offer, and where the player says what then. A caption of buttons. */
export const CashOutHint = () => (
  <AppText size="caption" color="textSecondary">
    {translate("COUPON.CASH_OUT.CASH_OUT_DESCRIPTION")}{" "}
    <InlineLink size="caption" onPress={openCashoutChangesSettings}>
      {translate("COUPON.CASH_OUT.CASH_OUT_LINK")}
    </InlineLink>
  </AppText>
);
