/*
 * Keeps the tax, the total and the submit button in step with a payment form. It reads the
 * validity, the amount and the button's label from the controller with separate `useNotifier`
 * calls, and works out the rest while rendering. The button is enabled if the form is valid and
 * `isReady` is true, while `isBusy` is passed on as its loading state.
 */
import { translate } from "@/core/localization/translate";
import { useNotifier } from "@/core/state/useNotifier";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { PageFooter } from "@/ui_kit/frames/PageFooter";
import { AmountRow } from "@/ui_kit/rows/AmountRow";
import { findTax } from "../payments/findTax";
import { formatPayment } from "../payments/formatPayment";
import type { PaymentMakeMethodController } from "../payments/PaymentMakeMethodController";
import type { PaymentDirection, PaymentSystemModel } from "../payments/PaymentSystemModel";

interface Props {
  readonly form: PaymentMakeMethodController;
  readonly system: PaymentSystemModel;
  readonly direction: PaymentDirection;
  /** Everything that the method needs besides the form has loaded. */
  readonly isReady: boolean;
  readonly isBusy: boolean;
  readonly onSubmit: () => void;
}

/**
 * The button's text if the form doesn't bring one.
 */
const usualLabels = { deposit: "WALLET.DEPOSIT.TITLE", withdrawal: "WALLET.WITHDRAWAL.TITLE" };

/** The payment's tax and total, and the button to submit it. */
export function PaymentFormFooter(props: Props) {
  const { form, system, direction, isReady, isBusy, onSubmit } = props;
  const isValid = useNotifier(form, (it) => it.isValid);
  const amount = useNotifier(form, (it) => it.amount);
  // Hidden fields aren't skipped here, so a "submit" field names the button even if it isn't
  // shown. An empty label counts as none.
  const label = useNotifier(
    form,
    ({ fields }) => fields.find(({ field }) => field.type === "submit")?.field.label,
  );
  // Worked out from the amount even while the form is invalid, unlike the amount on the button.
  // Without a result, both rows are left out.
  const tax = findTax(system, direction, amount);
  return (
    <PageFooter
      sum={
        tax && (
          <>
            <AmountRow
              label={translate("WALLET.DEPOSIT.DEPOSIT_MAKE_METHOD.TAX_AMOUNT")}
              amount={formatPayment(tax.tax)}
            />
            <AmountRow
              isTotal
              label={translate("WALLET.DEPOSIT.DEPOSIT_MAKE_METHOD.NET_AMOUNT")}
              amount={formatPayment(tax.net)}
            />
          </>
        )
      }
    >
      <CustomButton
        style="primary"
        text={translate(label || usualLabels[direction])}
        amount={isValid && amount ? formatPayment(amount) : undefined}
        isEnabled={isValid && isReady}
        isLoading={isBusy}
        onTap={onSubmit}
      />
    </PageFooter>
  );
}
