import { Keyboard } from "react-native";
import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";
import { appendCurrencySymbol } from "@/core/formats/appendCurrencySymbol";
import { formatAmount } from "@/core/formats/formatAmount";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { LoginButton } from "@/features/auth/components/LoginButton";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { useAim } from "@/ui_kit/buttons/useAim";
import { BetslipController } from "../../BetslipController";
import { type DudCard, isCardValid } from "../../cards/DudCard";
import { PredefinedMultiplesController } from "../../multiples/PredefinedMultiplesController";
import { describePlacement } from "../stake/describePlacement";

/** Places a multiple of the day, or leads to the login first. */
export function PlaceMultipleButton({ card }: { readonly card: DudCard }) {
  const multiples = useController(PredefinedMultiplesController);
  const isPlacing = useController(PredefinedMultiplesController, () =>
    multiples.isPlacing(card.id),
  );
  const isLoggedIn = useController(BetslipController, ({ context }) => context.isLoggedIn);
  const oddsMode = useController(BetslipController, ({ context }) => context.oddsMode);
  const aim = useAim(card);
  if (!isLoggedIn) {
    return <LoginButton style="secondary" text={translate("COUPON.COUPON_CARD.LOGIN")} />;
  }
  const isValid = isCardValid(card);
  const { hasNewPrices, cost } = describePlacement([card], oddsMode);
  const place = () => {
    Keyboard.dismiss();
    if (hasNewPrices) logAnalyticsEvent("dud_coupon_accept_coef_changes");
    multiples.placeMultiple(aim.read());
  };
  return (
    <CustomButton
      style={hasNewPrices ? "secondary" : "primary"}
      text={translate(`COUPON.COUPON_CARD.${hasNewPrices ? "ACCEPT_CHANGES" : "PLACE_A_DUD"}`)}
      amount={isValid ? appendCurrencySymbol(formatAmount(cost)) : undefined}
      isEnabled={isValid}
      isLoading={isPlacing}
      // The second tap of two quick ones would accept what the answer to the first has changed.
      allowsRapidTaps={false}
      onPressIn={aim.take}
      onTap={place}
    />
  );
}
