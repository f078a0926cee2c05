/*
 * Shows a password input, the list of its rules and, if the form asks for it, a second input for
 * repeating the password. All of them work on one field state, which holds the password, its
 * confirmation and a separate error for each. Each part subscribes to the values that it shows, so
 * the rules follow the password while it's typed. Enter leads from the password to the
 * confirmation and from there to the next field; without a confirmation it goes on directly.
 */
import { type Ref, useImperativeHandle, useRef } from "react";
import { StyleSheet, type TextInput, View } from "react-native";
import { logAnalyticsEventDebounced } from "@/core/analytics/logAnalyticsEventDebounced";
import type { FormFieldState } from "@/core/forms/FormFieldState";
import { foreignSignRule } from "@/core/forms/foreignSignRule";
import { translate } from "@/core/localization/translate";
import { useNotifier } from "@/core/state/useNotifier";
import { CustomTextField } from "@/ui_kit/fields/CustomTextField";
import { PasswordRuleRow } from "@/ui_kit/fields/PasswordRuleRow";
import type { FieldViewProps } from "./FieldViewProps";
import { FormTextField } from "./FormTextField";
import { useFieldInput } from "./fieldFocus";
import { useFormField } from "./useFormField";

const common = {
  isPassword: true,
  maxLength: 50,
  autoComplete: "new-password",
} as const;

/** A new password and its confirmation. The rules are shown while it's typed. */
export function RegistrationPassword(props: FieldViewProps) {
  const { field, onNext } = props;
  const { settings } = field.definition;
  const password = useRef<TextInput>(null);
  const confirmation = useRef<TextInput>(null);
  // The field has two inputs but registers a single object for focusing, so `focusField` needn't
  // know which of them is wrong. With "groesse1" and the repetition "groesse2" only
  // `confirmationError` is set, so the confirmation gets the focus. In all other cases, also when
  // both are wrong, it's the password.
  useImperativeHandle(useFieldInput(field), () => ({
    focus() {
      const isOnlyRepeatedWrong = field.confirmationError && !field.error;
      (isOnlyRepeatedWrong ? confirmation : password).current?.focus();
    },
  }));
  const { value, errorText } = useFormField(field);
  if (settings.type !== "password") return null;
  const { confirmEnable, showValidations } = settings;
  // An empty password gets a general error: the first rule that it breaks is already in the list of
  // rules below.
  const isLeftOut = errorText !== undefined && showValidations && !value;
  const wrong = isLeftOut ? translate("REGISTRATION.VALIDATORS.NOT_EMPTY") : errorText;
  // Checked in each render against the current value, not only when the step is validated. For
  // "größe1" the value is kept and the message appears while typing; an error in `wrong` takes
  // precedence over it.
  const foreign = foreignSignRule.check(String(value ?? ""), undefined);
  return (
    <View style={styles.fields}>
      <View>
        <FormTextField
          {...props}
          {...common}
          ref={password}
          onChanged={(text) => {
            field.setValue(text);
            logAnalyticsEventDebounced("signup_password_form_input");
          }}
          onSubmitted={confirmEnable ? () => confirmation.current?.focus() : onNext}
          // The text is hidden, so characters that aren't allowed are reported at once.
          isValid={errorText === undefined && !foreign}
          errorText={wrong ?? (foreign && translate(foreign.key))}
        />
        {showValidations && <PasswordRules field={field} />}
      </View>
      {confirmEnable && (
        <Confirmation
          ref={confirmation}
          field={field}
          label={settings.confirmLabel}
          hint={settings.confirmHint}
          onNext={onNext}
        />
      )}
    </View>
  );
}

/**
 * Lists the validators as a checklist. It subscribes to the value itself, and treats one that
 * isn't set as an empty password.
 */
function PasswordRules({ field }: { readonly field: FormFieldState }) {
  const password = useNotifier(field, ({ value }) => String(value ?? ""));
  return (
    <View style={styles.rules}>
      {field.validators.map(({ demand, check }) => {
        // Validators without a `demand` have no text to show, but they remain part of the field's
        // validation.
        if (!demand) return null;
        const rule = translate(demand.key, demand.args);
        // `check` returns an error when the rule is broken, and nothing when it's met, hence the
        // negation.
        return <PasswordRuleRow key={rule} rule={rule} isMet={!check(password, undefined)} />;
      })}
    </View>
  );
}

interface ConfirmationProps extends Pick<FieldViewProps, "field" | "onNext"> {
  readonly ref: Ref<TextInput>;
  readonly label: string;
  readonly hint: string;
}

/**
 * Reads and writes the `confirmation` of the field, never its `value`, so the two texts can differ
 * until they are compared.
 */
function Confirmation({ ref, field, label, hint, onNext }: ConfirmationProps) {
  const text = useNotifier(field, ({ confirmation }) => confirmation);
  const error = useNotifier(field, ({ confirmationError }) => confirmationError);
  return (
    <CustomTextField
      {...common}
      ref={ref}
      label={translate(label)}
      hint={translate(hint)}
      value={text}
      onChanged={field.setConfirmation}
      onSubmitted={onNext}
      returnKeyType="next"
      submitBehavior="submit"
      isValid={!error}
      errorText={error && translate(error.key)}
    />
  );
}

const styles = StyleSheet.create({ fields: { gap: 16 }, rules: { paddingTop: 6 } });
