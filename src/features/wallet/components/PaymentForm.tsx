/*
 * Lists the shown fields of a payment form and passes their edits on. An edit from a
 * `PaymentField` goes to `change`, which stores it in the controller and then tracks it; the
 * controller's `fields` come back through `useNotifier`. Hidden fields are neither drawn nor
 * checked.
 */
import { StyleSheet, View } from "react-native";
import type { Json } from "@/core/backend/protocol";
import { translate } from "@/core/localization/translate";
import { useNotifier } from "@/core/state/useNotifier";
import { NoticeBox } from "@/ui_kit/messages/NoticeBox";
import type { PaymentFormField } from "../payments/PaymentFormField";
import type { PaymentMakeMethodController } from "../payments/PaymentMakeMethodController";
import type { PaymentDirection, PaymentSystemModel } from "../payments/PaymentSystemModel";
import {
  trackAmountInput,
  trackQuickAmountClick,
  trackWithdrawalInput,
} from "../payments/walletEvents";
import { isKnownFieldType, PaymentField } from "./PaymentField";

interface Props {
  readonly form: PaymentMakeMethodController;
  readonly system: PaymentSystemModel;
  readonly direction: PaymentDirection;
}

/** The fields of a payment method's form. The button to submit it is in `PaymentFormFooter`. */
export function PaymentForm({ form, system, direction }: Props) {
  const fields = useNotifier(form, ({ fields }) => fields);
  const shown = fields.filter(({ isShown }) => isShown);
  // False if a required field has a type that can't be drawn and no value either, because the
  // player couldn't fill it in. With a preset value such as "7", the same field raises no warning.
  const isComplete = shown.every(
    ({ field, value }) =>
      !field.isRequired || isKnownFieldType(field.type) || String(value ?? "") !== "",
  );
  const track = ({ name, type }: PaymentFormField, text: string) => {
    // The order matters: a cleared "custom" field isn't a click on a preset amount, and is tracked
    // as an amount input if its name is "amount". For other text fields of a withdrawal, the text
    // isn't passed on.
    if (type === "custom" && text !== "") trackQuickAmountClick(system, text);
    else if (name === "amount") trackAmountInput(direction, system, text);
    else if (type === "text" && direction === "withdrawal") trackWithdrawalInput(system);
  };
  const change = (field: PaymentFormField, value: Json | undefined) => {
    form.setValue(field, value);
    track(field, String(value ?? ""));
  };
  return (
    <View style={styles.fields}>
      {!isComplete && <NoticeBox isWarning text={translate("WALLET.PAYMENT_FORM.UNKNOWN_FIELD")} />}
      {shown.map((entry, index) => (
        <PaymentField
          // The index is the only unique key: names may be missing.
          // biome-ignore lint/suspicious/noArrayIndexKey: see above.
          key={index}
          entry={entry}
          form={form}
          onChanged={change}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ fields: { gap: 16 } });
