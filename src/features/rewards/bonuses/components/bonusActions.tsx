/*
 * Holds the buttons that act on a bonus. Claiming, cashing out and cancelling take the same path:
 * a tap opens a question, and only a yes passes the order to the controller's `orders`. While an
 * order for the bonus is under way, these buttons show it. The deposit button sends no order but
 * opens the wallet.
 */
import { formatMoney } from "@/core/formats/formatMoney";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import { useController } from "@/core/state/useController";
import { CustomButton, type CustomButtonStyle } from "@/ui_kit/buttons/CustomButton";
import { SmallButton } from "@/ui_kit/buttons/SmallButton";
import { HairlineDivider } from "@/ui_kit/rows/HairlineDivider";
import { LinkRow } from "@/ui_kit/rows/LinkRow";
import { BonusesController } from "../../BonusesController";
import type { Bonus } from "../Bonus";
import type { BonusPlace } from "../bonusEvents";
import { cashOutValue } from "../cashOutValue";
import { askToCancel, askToCashOut, askToClaim } from "./askAboutBonus";

interface Props {
  readonly bonus: Bonus;
  readonly seen: BonusPlace;
}

interface Styled {
  /** Outlined in a list, filled on the bonus' own page. */
  readonly style: CustomButtonStyle;
}

const textOf = (name: string, args?: Record<string, string>) =>
  translate(`BONUSES.BONUS_PAGE.${name}`, args);

/** True for any order, since each one changes the bonus. */
const useIsUnderWay = (bonus: Bonus) =>
  useController(BonusesController, ({ orders }) => orders.isUnderWay(bonus));

/**
 * By default the amount is left out, as on a card that shows it beside the name.
 */
interface ClaimProps extends Props, Styled {
  /** Adds the amount, if nothing else on the page shows it. */
  readonly withAmount?: boolean;
}

export function ClaimBonusButton({ bonus, seen, style, withAmount = false }: ClaimProps) {
  // The buttons don't check whether their action is allowed. The caller decides that, as
  // `CompactBonusCard` does with `canClaim`, `canCashOut` and `canCancel`.
  const { orders } = useController(BonusesController);
  return (
    <CustomButton
      style={style}
      text={textOf("CLAIM_ALERT.BUTTON")}
      amount={withAmount ? formatMoney(bonus.amount) : undefined}
      isLoading={useIsUnderWay(bonus)}
      onTap={() => askToClaim(bonus, () => orders.claimBonus(bonus, seen))}
    />
  );
}

export function FreeDudCashOutButton({ bonus, seen }: Props) {
  // The label names the money the player gets, not the amount of the free bet. The question that
  // follows names both.
  const { orders } = useController(BonusesController);
  return (
    <CustomButton
      style="cashout"
      text={textOf("CASH_OUT_BUTTON", { amount: formatMoney(cashOutValue(bonus)) })}
      takesLines
      isLoading={useIsUnderWay(bonus)}
      onTap={() => askToCashOut(bonus, () => orders.convertFreeDudToMoney(bonus, seen))}
    />
  );
}

/**
 * Takes no bonus: it opens the deposit tab with the sport balance wherever it is used.
 */
export const BonusDepositButton = ({ style }: Styled) => (
  <CustomButton
    style={style}
    text={textOf("DEPOSIT_BUTTON")}
    onTap={() => openPage("WalletPage", { tab: "deposit", balance: "sport" })}
  />
);

/** The button to cancel a bonus: small in a list, a whole row on the page of the bonus. */
export function CancelBonusButton({ bonus, seen, isRow }: Props & { readonly isRow?: boolean }) {
  const { orders } = useController(BonusesController);
  // Read before the branch below, since both forms need it and a hook mustn't depend on a
  // condition.
  const isUnderWay = useIsUnderWay(bonus);
  // Shared by both forms, so they ask the same question and send the same order.
  const cancel = () => askToCancel(bonus, () => orders.cancelBonus(bonus, seen));
  if (!isRow) {
    const text = textOf("CANCEL_ALERT.BUTTON");
    return <SmallButton text={text} isLoading={isUnderWay} onTap={cancel} />;
  }
  return (
    <>
      <HairlineDivider />
      <LinkRow
        icon="trash"
        title={textOf("CANCEL_ALERT.ROW")}
        isDestructive
        isLast
        isBusy={isUnderWay}
        onTap={cancel}
      />
    </>
  );
}
