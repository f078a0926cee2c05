/*
 * Shows the balance limit in force and lets the player type another. `BalanceLimitForm` follows
 * the controller and leaves it to `LimitContent` to call for the inner `Form` with the limit's
 * `single` value. `Form` works out from the text whether there is something new to save and hands
 * the amount to `onSave`; the texts and the saving itself are up to the caller.
 */
import type { Decimal } from "decimal.js";
import { type ComponentProps, useState } from "react";
import { StyleSheet } from "react-native";
import { useController } from "@/core/state/useController";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { AmountLimitField } from "@/ui_kit/fields/AmountLimitField";
import { PageFooter } from "@/ui_kit/frames/PageFooter";
import { AppText } from "@/ui_kit/text/AppText";
import { LimitContent } from "../../components/LimitContent";
import { LimitsPolicyHeader } from "../../components/LimitsPolicyHeader";
import { useWatched } from "../../components/useWatched";
import { BalanceLimitController } from "../BalanceLimitController";
import { readTypedAmount } from "../LimitFormState";

interface Props {
  readonly header: string;
  readonly policy: string;
  readonly label: string;
  readonly note: string;
  readonly button: string;
  readonly formatters?: ComponentProps<typeof AmountLimitField>["formatters"];
  /**
   * Also gets 0, when the player empties the field to remove the limit. A `Decimal` is an object,
   * so even 0 passes the `amount &&` test of the button.
   */
  readonly onSave: (amount: Decimal) => void;
}

/** The form for the balance limit. Some sites call it a withdrawal limit. */
export function BalanceLimitForm(props: Props) {
  const { limits } = useController(BalanceLimitController);
  const status = useController(BalanceLimitController, (it) => it.limits.status);
  const value = useController(BalanceLimitController, (it) => it.limits.value);
  useWatched(limits);
  return (
    <LimitContent status={status} value={value} onRetry={limits.load}>
      {({ single }) => <Form {...props} inForce={single} />}
    </LimitContent>
  );
}

interface FormProps extends Props {
  readonly inForce?: Decimal;
}

function Form({ inForce, onSave, ...props }: FormProps) {
  const isSaving = useController(BalanceLimitController, (it) => it.limits.isSaving);
  // Undefined until the first edit, so that the field shows the limit in force. An emptied field
  // is "", which `??` keeps, so the old limit doesn't jump back in.
  const [typed, setTyped] = useState<string>();
  // 0 is no limit, and that is what an empty field means.
  const text = typed ?? inForce?.toFixed() ?? "";
  const amount = readTypedAmount(text.trim() || "0");
  // With 100 in force, "80" and an empty field are new, while "100" and "ten" are not. With no
  // limit in force, 0 stands for it, so an empty field has nothing to save. After a save and
  // reload, the typed amount equals the one in force, and the button goes off.
  const isNew = amount !== undefined && !amount.isNegative() && !amount.eq(inForce ?? 0);
  return (
    <LimitsPolicyHeader
      header={props.header}
      policy={props.policy}
      actions={
        <PageFooter>
          <CustomButton
            style="secondary"
            text={props.button}
            isEnabled={isNew}
            isLoading={isSaving}
            onTap={() => amount && onSave(amount)}
          />
        </PageFooter>
      }
    >
      <AmountLimitField
        limit={{ kind: "deposit", period: "single" }}
        label={props.label}
        value={text}
        onTextChanged={setTyped}
        minimum={0}
        partnerMinimum={0}
        hidesErrors
        formatters={props.formatters}
      />
      <AppText size="small" color="textSecondary" style={styles.note}>
        {props.note}
      </AppText>
    </LimitsPolicyHeader>
  );
}

const styles = StyleSheet.create({ note: { paddingHorizontal: 8, marginTop: 12 } });
