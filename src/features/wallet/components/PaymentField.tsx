import { type ReactNode, useState } from "react";
import { View } from "react-native";
import type { Json } from "@/core/backend/protocol";
import { decimalCommaToPointFormatter } from "@/core/formats/amountInputFormatters";
import { toLatinDigits } from "@/core/formats/toLatinDigits";
import { translate } from "@/core/localization/translate";
import { openSheet } from "@/core/navigation/openPage";
import { CustomCheckBox } from "@/ui_kit/choices/CustomCheckBox";
import { AmountField } from "@/ui_kit/fields/AmountField";
import { CustomDropDown } from "@/ui_kit/fields/CustomDropDown";
import { CustomTextField } from "@/ui_kit/fields/CustomTextField";
import { FieldLabel } from "@/ui_kit/fields/FieldLabel";
import { QuickAmounts } from "@/ui_kit/fields/QuickAmounts";
import type { PaymentFieldOption, PaymentFormField } from "../payments/PaymentFormField";
import type {
  PaymentMakeMethodController,
  PaymentMakeMethodSubController,
} from "../payments/PaymentMakeMethodController";
import { writePayment } from "../payments/writePayment";
import { PaymentFileField } from "./PaymentFileField";

export interface PaymentFieldProps {
  readonly entry: PaymentMakeMethodSubController;
  readonly form: PaymentMakeMethodController;
  readonly onChanged: (field: PaymentFormField, value: Json | undefined) => void;
}

type Draw = (props: PaymentFieldProps) => ReactNode;

const textOf = ({ value }: PaymentMakeMethodSubController) => String(value ?? "");

const isAmount = ({ field }: PaymentMakeMethodSubController) =>
  field.type === "number" && field.name === "amount";

const inputModes: Readonly<Record<string, "decimal" | "email">> = {
  email: "email",
  number: "decimal",
};

const decimalFormatters = [decimalCommaToPointFormatter];

function TextEntry({ entry, onChanged }: PaymentFieldProps) {
  const { field, error } = entry;
  const { label, mask, type } = field;
  const [isTyping, setTyping] = useState(false);
  const isEnabled = type === "number" || !field.isLocked;
  const isFromProfile = field.prefillFromProfile !== undefined && textOf(entry) !== "";
  return (
    <CustomTextField
      label={translate(label)}
      infoTextKey={!isEnabled && isFromProfile ? "WALLET.PAYMENT_FORM.LOCKED" : undefined}
      value={textOf(entry)}
      isEnabled={isEnabled}
      inputMode={inputModes[type] ?? "text"}
      autoCapitalize={type === "email" ? "none" : undefined}
      formatters={type === "number" ? decimalFormatters : undefined}
      // No bank reads the digits of an Arabic keyboard.
      onChanged={(text) => onChanged(field, mask ? mask(toLatinDigits(text)) : toLatinDigits(text))}
      // What is half typed is always wrong.
      isValid={!error || isTyping}
      errorText={error && translate(error.key)}
      onFocus={() => setTyping(true)}
      onBlur={() => setTyping(false)}
    />
  );
}

/** The amount, and below it the preset ones, which are a field of their own to the backend. */
function AmountEntry({ entry, form, onChanged }: PaymentFieldProps) {
  const { error } = entry;
  const preset = form.fields.find(({ field, isShown }) => isShown && field.type === "custom");
  return (
    <AmountField
      {...form.bounds}
      errorText={error && translate(error.key, { amount: writePayment(error.args?.amount ?? "") })}
      label={translate(entry.field.label)}
      value={textOf(entry)}
      onChanged={(text) => onChanged(entry.field, text)}
      quickAmounts={preset?.field.amounts}
      hasClearButton={preset?.field.hasClearButton}
      onQuickAmount={(text) => onChanged(preset?.field ?? entry.field, text)}
      minimumTestID="DepositMakeMethod_Text_MIN_DEPOSIT"
      maximumTestID="DepositMakeMethod_Text_MAX_DEPOSIT"
    />
  );
}

function PresetEntry({ entry, form, onChanged }: PaymentFieldProps) {
  const { label, amounts, hasClearButton } = entry.field;
  // They stand below the amount, where there is one.
  if (form.fields.some((entry) => entry.isShown && isAmount(entry))) return null;
  return (
    <View>
      <FieldLabel text={translate(label)} />
      <QuickAmounts
        amounts={amounts}
        value={textOf(entry)}
        hasClearButton={hasClearButton}
        onChosen={(text) => onChanged(entry.field, text)}
      />
    </View>
  );
}

function SelectEntry({ entry, onChanged }: PaymentFieldProps) {
  const { field, value } = entry;
  const title = translate(field.label);
  const labelOf = ({ label }: PaymentFieldOption) => translate(label);
  const selected = field.options.findIndex((option) => String(option.value) === String(value));
  const choose = async () => {
    const position = await openSheet("SelectPage", {
      title,
      options: field.options.map(labelOf),
      selected: selected < 0 ? undefined : selected,
    });
    return position === undefined ? undefined : field.options[position];
  };
  return (
    <CustomDropDown
      label={title}
      value={field.options[selected]}
      textOf={labelOf}
      isEnabled={!field.isLocked && field.options.length > 0}
      choose={choose}
      onChanged={(option) => onChanged(field, option.value)}
    />
  );
}

function CheckBoxEntry({ entry, onChanged }: PaymentFieldProps) {
  return (
    <CustomCheckBox
      label={translate(entry.field.label)}
      isSelected={entry.value === true}
      onChanged={(isOn) => onChanged(entry.field, isOn)}
    />
  );
}

/** The button stands at the page's lower edge. */
const Nothing = () => null;

const fieldTypes: ReadonlyMap<string, Draw> = new Map<string, Draw>([
  ["text", TextEntry],
  ["email", TextEntry],
  ["number", TextEntry],
  ["custom", PresetEntry],
  ["select", SelectEntry],
  ["checkbox", CheckBoxEntry],
  ["file", PaymentFileField],
  ["submit", Nothing],
]);

export const isKnownFieldType = (type: string): boolean => fieldTypes.has(type);

/** One field of a payment form, as its type has it. */
export function PaymentField(props: PaymentFieldProps) {
  const Entry = isAmount(props.entry) ? AmountEntry : fieldTypes.get(props.entry.field.type);
  return Entry ? <Entry {...props} /> : null;
}
