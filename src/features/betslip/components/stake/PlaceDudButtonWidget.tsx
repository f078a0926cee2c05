import { translate } from "@/core/localization/translate";
import { openLoginPage } from "@/core/navigation/loginPages";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { CustomButton } from "@/ui_kit/CustomButton";
import { BetslipController } from "../../BetslipController";

/** Places the bets, for players who are logged in. */
export function PlaceDudButtonWidget() {
  const { cards, placement } = useController(BetslipController);
  const isLoggedIn = useController(BetslipController, ({ context }) => context.isLoggedIn);
  // What a tap places is what was drawn: a price that changes under the finger isn't accepted.
  const drawn = useNotifier(cards, ({ list }) => list);
  const isReady = useNotifier(cards, ({ problem }) => !problem);
  const isPlacing = useNotifier(placement, ({ isPlacing }) => isPlacing);
  if (!isLoggedIn) {
    return (
      <CustomButton
        style="secondary"
        text={translate("COUPON.COUPON_CARD.LOGIN")}
        onTap={() => openLoginPage()}
      />
    );
  }
  return (
    <CustomButton
      style="primary"
      text={translate("COUPON.COUPON_CARD.PLACE_A_DUD")}
      isEnabled={isReady}
      isLoading={isPlacing}
      onTap={() => placement.placeBets(drawn)}
    />
  );
}
