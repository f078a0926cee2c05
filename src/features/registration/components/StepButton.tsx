/*
 * Joins two sources of state: the step tells whether its fields are valid, the controller whether
 * it's busy or blocked. With valid fields, a tap goes to the controller's goOn. Otherwise a tap
 * area lies over the disabled button and passes the tap to showWrongField instead.
 */
import { Keyboard, StyleSheet, View } from "react-native";
import type { DynamicFormStep } from "@/core/forms/DynamicFormStep";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { RegistrationController } from "../page/RegistrationController";

interface Props {
  readonly step: DynamicFormStep;
}

/** Goes to the next step, or opens the account. While a field is invalid, it scrolls there. */
export function StepButton({ step }: Props) {
  const registration = useController(RegistrationController);
  const isBusy = useController(RegistrationController, ({ isBusy }) => isBusy);
  const isBlocked = useController(RegistrationController, ({ isBlocked }) => isBlocked);
  const isValid = useNotifier(step, ({ isValid }) => isValid);
  const text = translate(`REGISTRATION.BUTTONS.${step.isLastStep ? "REGISTER" : "NEXT"}`);
  // If the fields are valid, a block disables the button without adding the tap area, which is
  // there for wrong fields.
  const isEnabled = isValid && !isBlocked;

  const press = () => {
    // Read before goOn, because the comparison needs the old value. If goOn has set another one by
    // the time it returns, the keyboard stays open; otherwise it closes.
    const { wanted } = registration;
    registration.goOn();
    if (registration.wanted === wanted) Keyboard.dismiss();
  };
  return (
    <View testID={`RegistrationTabBuilder_CustomButton_${text}_(isEnabled=${isValid})`}>
      <CustomButton
        style="secondary"
        text={text}
        isEnabled={isEnabled}
        isLoading={isBusy}
        onTap={press}
      />
      {!isValid && (
        <CustomTapArea
          label={translate("REGISTRATION.BUTTONS.SHOW_MISTAKE")}
          onTap={() => registration.showWrongField()}
          style={StyleSheet.absoluteFill}
        />
      )}
    </View>
  );
}
