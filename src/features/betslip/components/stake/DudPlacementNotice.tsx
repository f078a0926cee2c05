import { Decimal } from "decimal.js";
import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { NoticeBox } from "@/ui_kit/messages/NoticeBox";
import { BetslipController } from "../../BetslipController";
import { amountToPay, type DudCard } from "../../cards/DudCard";
import { isSwitchOn } from "../../cards/switchers";
import { findStakeObstacle } from "./findStakeObstacle";

interface Props {
  /** The stake that the player is entering; by default, all stakes of the slip. */
  readonly amount?: Decimal;
  /**
   * True: shows only the notice on verification, since the stake field already shows that the balance is
   * too low.
   */
  readonly isForVerification?: boolean;
}

const notices = {
  deposit: {
    text: "COUPON.DEPOSIT_COMPONENT.NOT_ENOUGH",
    link: "COUPON.DEPOSIT_COMPONENT.DEPOSIT_NOW",
    open() {
      logAnalyticsEvent("coupon_deposit_button");
      logAnalyticsEvent("deposit_button_betslip");
      openPage("DepositPage", { balance: "sport" });
    },
  },
  verify: {
    text: "COUPON.VERIFY_COMPONENT.NEED_VERIFY",
    link: "COUPON.VERIFY_COMPONENT.VERIFY_BUTTON",
    open: () => openPage("DocumentsPage"),
  },
};

/** A notice with a link, if the player has to deposit or verify their identity before they can bet. */
export function DudPlacementNotice({ amount, isForVerification = false }: Props) {
  const { cards } = useController(BetslipController);
  const isKnown = useController(UserSessionController, (session) => session.isProfileLoaded);
  const profile = useController(UserSessionController, ({ profile }) => profile);
  const need = useNotifier(cards, ({ list }) =>
    isKnown ? findStakeObstacle(profile, amount ?? sumStakes(list), isForVerification) : undefined,
  );
  if (!need) return null;
  const notice = notices[need];
  const text = translate(notice.link);
  const testID = `DepositVerifyComponentView_CustomAnimatedClipRect_${text}`;
  return (
    <NoticeBox
      isWarning
      text={translate(notice.text)}
      link={{ text, onTap: notice.open, testID }}
    />
  );
}

/** The cost of all cards, except for boosted bets and those paid with bonus money. */
const sumStakes = (cards: readonly DudCard[]): Decimal =>
  cards
    .filter(
      (card) =>
        !isSwitchOn(card, "profitBoosterSwitcher") && !isSwitchOn(card, "bonusMoneySwitcher"),
    )
    .reduce((sum, card) => sum.plus(amountToPay(card)), new Decimal(0));
