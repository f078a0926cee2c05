/*
 * Draws one field of a payment form, with an entry component found by the field's type. The
 * entries don't hold the values: they read `entry.value` and report edits through `onChanged`,
 * whose owner stores them in the form controller. An amount that is typed gets `AmountEntry`,
 * which also takes in the preset amounts of the "custom" field; an amount that is chosen keeps its
 * usual entry, with the bounds below it. The bounds come from `form.findBounds` and depend on
 * whether the player hides money, so the amount entries also listen to `IncognitoController`.
 */
import { type ReactNode, useState } from "react";
import { StyleSheet, View } from "react-native";
import type { Json } from "@/core/backend/protocol";
import { decimalCommaToPointFormatter } from "@/core/formats/amountInputFormatters";
import { formatMoney } from "@/core/formats/formatMoney";
import { cleanText, translate } from "@/core/localization/translate";
import { openPage, openSheet } from "@/core/navigation/openPage";
import { useController } from "@/core/state/useController";
import { IncognitoController } from "@/page_frame/IncognitoController";
import { useHiddenText } from "@/page_frame/useHiddenText";
import { SmallButton } from "@/ui_kit/buttons/SmallButton";
import { CustomCheckBox } from "@/ui_kit/choices/CustomCheckBox";
import { AmountBoundsRow } from "@/ui_kit/fields/AmountBoundsRow";
import { AmountField } from "@/ui_kit/fields/AmountField";
import { CustomDropDown } from "@/ui_kit/fields/CustomDropDown";
import { CustomTextField } from "@/ui_kit/fields/CustomTextField";
import { FieldError } from "@/ui_kit/fields/FieldError";
import { FieldLabel } from "@/ui_kit/fields/FieldLabel";
import { findBrokenBound } from "@/ui_kit/fields/findBrokenBound";
import { QuickAmounts } from "@/ui_kit/fields/QuickAmounts";
import { formatPayment } from "../payments/formatPayment";
import type { PaymentFieldOption, PaymentFormField } from "../payments/PaymentFormField";
import type {
  PaymentMakeMethodController,
  PaymentMakeMethodSubController,
} from "../payments/PaymentMakeMethodController";
import { PaymentFileField } from "./PaymentFileField";

export interface PaymentFieldProps {
  readonly entry: PaymentMakeMethodSubController;
  readonly form: PaymentMakeMethodController;
  readonly onChanged: (field: PaymentFormField, value: Json | undefined) => void;
}

type Draw = (props: PaymentFieldProps) => ReactNode;

/**
 * Null and undefined become an empty text, while 0 stays "0".
 */
const typedIn = ({ value }: PaymentMakeMethodSubController) => String(value ?? "");

/**
 * True for an amount that is typed. A "select" or "custom" field named "amount" isn't one, and
 * keeps its own entry.
 */
const isAmount = ({ field: { name, type } }: PaymentMakeMethodSubController) =>
  name === "amount" && (type === "number" || type === "text");

const inputModes: Readonly<Record<string, "decimal" | "email">> = {
  email: "email",
  number: "decimal",
};

/**
 * Kept outside the component, so that renders pass on the same array.
 */
const decimalFormatters = [decimalCommaToPointFormatter];

/** Errors with `args` are shown with the amount's bounds instead: see `useBounds`. */
const errorOf = ({ error }: PaymentMakeMethodSubController) =>
  error && !error.args ? translate(error.key) : undefined;

/**
 * Key of the text that explains why a field is locked. A locked field without a value has an error
 * instead.
 */
function lockedInfo({ field, value }: PaymentMakeMethodSubController) {
  // A value from the field's own description comes first: it counts as fixed even if it's empty,
  // or if the field could be prefilled from the profile.
  if (field.value !== undefined) return "WALLET.PAYMENT_FORM.FIXED";
  // Ends in the value itself rather than a boolean, so an empty text or a 0 gives no info text
  // either.
  const isFromProfile = field.isLocked && field.prefillFromProfile !== undefined && value;
  return isFromProfile ? "WALLET.PAYMENT_FORM.LOCKED" : undefined;
}

/**
 * An edit passes through the field's mask, if it has one, before it's reported, so the form gets
 * the masked text and not the raw input.
 */
function TextEntry({ entry, onChanged }: PaymentFieldProps) {
  const { field, error } = entry;
  const { label, mask, type } = field;
  const [isTyping, setTyping] = useState(false);
  return (
    <CustomTextField
      label={translate(label)}
      infoTextKey={lockedInfo(entry)}
      value={typedIn(entry)}
      isEnabled={!field.isLocked}
      inputMode={inputModes[type] ?? "text"}
      autoCapitalize={type === "email" ? "none" : undefined}
      formatters={type === "number" ? decimalFormatters : undefined}
      onChanged={(text) => onChanged(field, mask ? mask(text) : text)}
      // No error while typing: unfinished input is always invalid.
      isValid={!error || isTyping}
      errorText={errorOf(entry)}
      onFocus={() => setTyping(true)}
      onBlur={() => setTyping(false)}
      below={
        error?.key === "WALLET.PAYMENT_FORM.MISSING" && (
          <View style={styles.toProfile}>
            <SmallButton
              text={translate("USER.SMS_CONFIRMATION.PHONE_ALERT.GO_TO_PROFILE")}
              onTap={() => openPage("PersonalInformationPage")}
            />
          </View>
        )
      }
    />
  );
}

/** The amount's minimum and maximum with their texts, and the reason why it's invalid. */
function useBounds({ entry: { error }, form }: PaymentFieldProps) {
  const hide = useHiddenText();
  const hidesMoney = useController(IncognitoController, (it) => it.isIncognito);
  const { minimum, maximum, hint } = form.findBounds(hidesMoney, form.amount);
  const ownMaximum = maximum?.owner === "method" ? undefined : maximum;
  // True if no amount can fit. With a minimum of 20 and a maximum of 15 that isn't the method's
  // own, the text says that amounts begin at 20. With a maximum of 50, or one that the method
  // sets, there's no such text.
  const isTooLittle = minimum && ownMaximum && minimum.amount.gt(ownMaximum.amount);
  const amount = formatPayment(error?.args?.amount ?? "");
  // The amount in this error goes through `hide`, since it would give away the withdrawable money.
  // Amounts in other errors are shown as they are.
  const isSecret = error?.key.endsWith("MORE_THAN_WITHDRAWABLE");
  return {
    minimum: minimum?.amount,
    maximum: maximum?.amount,
    minimumText: isTooLittle
      ? translate("WALLET.WITHDRAWAL_REQUEST.BEGINS_AT", { amount: formatPayment(minimum.amount) })
      : undefined,
    maximumText:
      hint &&
      translate(`WALLET.LIMIT_REST.${hint.owner.toUpperCase()}`, {
        amount: formatMoney(hint.amount),
      }),
    errorText: error && translate(error.key, { amount: isSecret ? hide(amount) : amount }),
  };
}

/** The bounds for preset amounts. They don't reveal hidden money. */
function useQuickBounds({ form }: PaymentFieldProps) {
  const hidesMoney = useController(IncognitoController, (it) => it.isIncognito);
  const { minimum, maximum, hint } = form.findBounds(hidesMoney);
  // The hint's amount wins over the maximum: with a hint of 50 and a maximum of 100, the presets
  // are bounded by 50.
  return { minimum: minimum?.amount, maximum: (hint ?? maximum)?.amount };
}

/**
 * The field for the amount, with the preset amounts below it. The backend sends these as a separate
 * field.
 */
function AmountEntry(props: PaymentFieldProps) {
  const { entry, form, onChanged } = props;
  const bounds = useBounds(props);
  const quickBounds = useQuickBounds(props);
  // Undefined if no preset field is shown. A quick amount is reported for the preset field if
  // there is one, otherwise for the amount's own field.
  const preset = form.fields.find(({ field, isShown }) => isShown && field.type === "custom");
  return (
    <View>
      <AmountField
        {...bounds}
        label={translate(entry.field.label)}
        value={typedIn(entry)}
        onChanged={(text) => onChanged(entry.field, text)}
        quickAmounts={preset?.field.amounts}
        quickBounds={quickBounds}
        hasClearButton={preset?.field.hasClearButton}
        onQuickAmount={(text) => onChanged(preset?.field ?? entry.field, text)}
        minimumTestID="DepositMakeMethod_Text_MIN_DEPOSIT"
        maximumTestID="DepositMakeMethod_Text_MAX_DEPOSIT"
      />
      <FieldError text={errorOf(entry)} />
    </View>
  );
}

/** The minimum and maximum, shown below an amount that is chosen instead of typed. */
function ChosenAmountBounds(props: PaymentFieldProps) {
  const value = typedIn(props.entry);
  const bounds = useBounds(props);
  // Nothing counts as broken before an amount has been chosen.
  const broken = value === "" ? undefined : findBrokenBound(value, bounds);
  return <AmountBoundsRow {...bounds} broken={broken} />;
}

/**
 * Draws the preset amounts by themselves, for forms where the player can't type an amount. The
 * bounds need `ChosenAmountBounds` here, because there's no `AmountField` to show them.
 */
function PresetEntry(props: PaymentFieldProps) {
  const { entry, form, onChanged } = props;
  const { label, amounts, hasClearButton } = entry.field;
  // Has to stay above the early return, since React needs the same hooks in each render.
  const quickBounds = useQuickBounds(props);
  // If there's a field for the amount, `AmountEntry` shows the preset ones.
  if (form.fields.some((entry) => entry.isShown && isAmount(entry))) return null;
  return (
    <View>
      <FieldLabel text={translate(label)} />
      <QuickAmounts
        amounts={amounts}
        value={typedIn(entry)}
        hasClearButton={hasClearButton}
        bounds={quickBounds}
        onChosen={(text) => onChanged(entry.field, text)}
      />
      <ChosenAmountBounds {...props} />
    </View>
  );
}

function SelectEntry(props: PaymentFieldProps) {
  const { entry, onChanged } = props;
  const { field, value } = entry;
  const title = translate(field.label);
  // Not `translate`, which would send the player's card numbers to the translation service.
  const labelOf = ({ label }: PaymentFieldOption) => cleanText(label);
  // Compared as texts, so that a value of 5 finds the option "5". It's -1 if none matches, and the
  // drop-down then falls back to `other`.
  const selected = field.options.findIndex((option) => String(option.value) === String(value));
  // The backend may preset a value that isn't among the options. It's shown, and sent.
  const text = typedIn(entry);
  // The value doubles as the label, because no option gives it one. An empty value yields
  // undefined, so that the field counts as not chosen yet.
  const other = text === "" ? undefined : { value: text, label: text };
  const choose = async () => {
    const position = await openSheet("SelectPage", {
      title,
      options: field.options.map(labelOf),
      selected: selected < 0 ? undefined : selected,
    });
    // Compared with undefined, since 0 is the first option and a valid choice.
    return position === undefined ? undefined : field.options[position];
  };
  return (
    <View>
      <CustomDropDown
        label={title}
        hint={translate("WALLET.PAYMENT_FORM.CHOOSE")}
        value={field.options[selected] ?? other}
        textOf={labelOf}
        errorText={errorOf(entry)}
        isEnabled={!field.isLocked && field.options.length > 0}
        choose={choose}
        onChanged={(option) => onChanged(field, option.value)}
      />
      {field.name === "amount" && <ChosenAmountBounds {...props} />}
    </View>
  );
}

/**
 * A missing value is drawn as off without storing false for it.
 */
function CheckBoxEntry({ entry, onChanged }: PaymentFieldProps) {
  return (
    <CustomCheckBox
      label={translate(entry.field.label)}
      isSelected={Boolean(entry.value)}
      isEnabled={!entry.field.isLocked}
      onChanged={(isOn) => onChanged(entry.field, isOn)}
    />
  );
}

/** For "submit": `PaymentFormFooter` has the button. */
const Nothing = () => null;

/**
 * A new field type needs an entry here, and `isKnownFieldType` follows by itself. "submit" is
 * listed although it draws nothing, so that it counts as known.
 */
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

/**
 * Lets `PaymentForm` warn about a required field that can't be drawn.
 */
export const isKnownFieldType = (type: string): boolean => fieldTypes.has(type);

/** Renders one field of a payment form, depending on its type. */
export function PaymentField(props: PaymentFieldProps) {
  // The amount is checked first: a "number" field named "amount" would otherwise find `TextEntry`
  // in the table, without bounds and presets.
  const Entry = isAmount(props.entry) ? AmountEntry : fieldTypes.get(props.entry.field.type);
  return Entry ? <Entry {...props} /> : null;
}

const styles = StyleSheet.create({ toProfile: { paddingTop: 8 } });
