/*
 * Offers the button below a multiple of the day: a login button for guests, otherwise one that
 * places the bet or accepts its changed prices. The look and the text follow from
 * describePlacement, and the card to place is taken when the press begins and read back on the
 * tap.
 */
import { Keyboard } from "react-native";
import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";
import { formatMoney } from "@/core/formats/formatMoney";
import { useOddsFormatter } from "@/core/formats/useOddsFormatter";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { LoginButton } from "@/features/auth/components/LoginButton";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { usePressInValue } from "@/ui_kit/buttons/usePressInValue";
import { usePriceAnnouncements } from "@/ui_kit/buttons/usePriceAnnouncements";
import { BetslipController } from "../../BetslipController";
import { type DudCard, isCardValid } from "../../cards/DudCard";
import { PredefinedMultiplesController } from "../../multiples/PredefinedMultiplesController";
import { describePlacement } from "../stake/describePlacement";
import { spokenPrices } from "../stake/spokenPrices";

/** Places a multiple of the day, or leads to the login first. */
export function PlaceMultipleButton({ card }: { readonly card: DudCard }) {
  const betslip = useController(BetslipController);
  const multiples = useController(PredefinedMultiplesController);
  // Selects the state of this card alone, so placing one multiple doesn't show a loading button on
  // the others.
  const isPlacing = useController(PredefinedMultiplesController, () =>
    multiples.isPlacing(card.id),
  );
  const isLoggedIn = useController(BetslipController, ({ context }) => context.isLoggedIn);
  const oddsMode = useController(BetslipController, ({ context }) => context.oddsMode);
  const odds = useOddsFormatter();
  // Prices may move between the press and the tap, so the tap uses the card taken at press-in
  // rather than the one from the latest render.
  const pressed = usePressInValue(card);
  const ensurePricesAnnounced = usePriceAnnouncements(() => spokenPrices([card], oddsMode, odds));
  // This return must stay below the hooks: a login while the button is mounted would otherwise
  // change how many of them run.
  if (!isLoggedIn) {
    return <LoginButton style="secondary" text={translate("COUPON.COUPON_CARD.LOGIN")} />;
  }
  const isValid = isCardValid(card);
  const { hasNewPrices, cost } = describePlacement([card], oddsMode);
  // The order matters. The check of `mayBet` comes first, and if it refuses, no prices are
  // announced. The event is logged after both checks have passed, so refused taps aren't counted
  // as accepted changes.
  const place = () => {
    Keyboard.dismiss();
    if (!betslip.mayBet() || !ensurePricesAnnounced()) return;
    if (hasNewPrices) logAnalyticsEvent("dud_coupon_accept_coef_changes");
    multiples.placeMultiple(pressed.read());
  };
  return (
    <CustomButton
      style={hasNewPrices ? "secondary" : "primary"}
      text={translate(`COUPON.COUPON_CARD.${hasNewPrices ? "ACCEPT_CHANGES" : "PLACE_A_DUD"}`)}
      amount={isValid ? formatMoney(cost) : undefined}
      isEnabled={isValid}
      isLoading={isPlacing}
      // The second tap of two quick ones would accept what the answer to the first has changed.
      allowsRapidTaps={false}
      onPressIn={pressed.take}
      onTap={place}
    />
  );
}
