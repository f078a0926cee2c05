/*
 * Turns the controller's step into a footer: the step picks a `Look` from a table, and the look
 * gives the button's text, style and action. A tap calls the controller's method of that name, and
 * the new step then picks the next look. The amount comes from the controller separately, already
 * formatted.
 */
import { formatMoney } from "@/core/formats/formatMoney";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { CustomButton, type CustomButtonStyle } from "@/ui_kit/buttons/CustomButton";
import { PageFooter } from "@/ui_kit/frames/PageFooter";
import { AmountRow } from "@/ui_kit/rows/AmountRow";
import { CashBackCashOutController, type CashbackStep } from "../CashBackCashOutController";

interface Look {
  readonly text: string;
  readonly style: CustomButtonStyle;
  /**
   * Name of the controller's method that a tap calls. Without it the button is disabled.
   */
  readonly does?: "calculate" | "payOut";
}

/**
 * Also tells the button whether to show the amount, so looks that name a sum must use this very
 * key.
 */
const take = "CASINO_CASHBACK.CASHBACK_BUTTON";

const calculate: Look = {
  text: "CASINO_CASHBACK.GET_CASHBACK_BUTTON",
  style: "grey",
  does: "calculate",
};
const payOut: Look = { text: take, style: "primary", does: "payOut" };

/**
 * The `Record` type makes a new step without a look fail to compile. "calculating" and "paying"
 * keep the look of the tap that led to them, and the button adds the loading state.
 */
const looks: Readonly<Record<CashbackStep, Look>> = {
  unknown: calculate,
  calculating: calculate,
  failed: { ...calculate, text: "LOADING.TRY_AGAIN" },
  ready: payOut,
  paying: payOut,
  paid: { text: take, style: "primary" },
  nothing: { text: "CASINO_CASHBACK.CASHOUT_BUTTON", style: "primary" },
};

/** The cashback amount, with the button to calculate it or to pay it out. */
export function CashbackFooter({ place }: { readonly place: string }) {
  const cashback = useController(CashBackCashOutController);
  const step = useController(CashBackCashOutController, (it) => it.step);
  // Formatted in the selector, so that it updates when the player switches to an account in another
  // currency.
  const amount = useController(
    CashBackCashOutController,
    (it) => it.amount && formatMoney(it.amount),
  );
  // With 25 in "ready", both the row and the button show the sum. In "nothing", the row shows 0
  // and the button has no amount.
  const { text, style, does } = looks[step];
  return (
    <PageFooter
      sum={
        <AmountRow
          label={translate("CASINO_CASHBACK.SUM_TITLE")}
          amount={amount ?? "*** **"}
          isTotal
        />
      }
      caption={step === "failed" ? translate("CASINO_CASHBACK.CALCULATION_FAILED") : undefined}
    >
      <CustomButton
        text={translate(text)}
        amount={text === take ? amount : undefined}
        style={style}
        isEnabled={does !== undefined}
        isLoading={step === "calculating" || step === "paying"}
        onTap={() => does && cashback[does](place)}
      />
    </PageFooter>
  );
}
