/*
 * Shows the results of the personal ID check on the steps it concerns. The check's controller
 * supplies the state, while the registration controller leads back to the field and tells when
 * it's busy. An error appears here only if its field is on another step, with a link to go there
 * and change it. If the check supplies an account link, the entry for its code follows, disabled
 * while the registration is busy.
 */
import { StyleSheet, View } from "react-native";
import type { DynamicFormStep } from "@/core/forms/DynamicFormStep";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { AccountLinkCodeEntry } from "@/features/auth/components/AccountLinkCodeEntry";
import { TextLink } from "@/features/auth/components/TextLink";
import { AppText } from "@/ui_kit/text/AppText";
import { PersonalIdCheckController } from "../../checks/PersonalIdCheckController";
import { RegistrationController } from "../../page/RegistrationController";

interface Props {
  readonly step: DynamicFormStep;
}

/** Messages of the checks, above the step's button. */
export function StepChecks({ step }: Props) {
  const registration = useController(RegistrationController);
  const isBusy = useController(RegistrationController, ({ isBusy }) => isBusy);
  const concerns = useController(PersonalIdCheckController, (check) => check.concerns(step));
  // On the field's own step the error is left out, because the input can show it there, as
  // RegistrationCnp does. Both would otherwise repeat the same text.
  const field = useController(PersonalIdCheckController, (check) => check.field);
  const errorText = useController(PersonalIdCheckController, (check) => check.errorText);
  const link = useController(PersonalIdCheckController, (check) => check.link);
  // Stays below the hooks, which have to run in the same order on each render.
  if (!concerns || !field) return null;
  return (
    <View style={styles.column}>
      {errorText !== undefined && !step.fields.includes(field) && (
        <View style={styles.error}>
          <AppText size="small" color="errorText" testID="RegistrationTabBuilder_PersonalIdError">
            {errorText}
          </AppText>
          <TextLink
            text={translate("REGISTRATION.PERSONAL_ID.CHANGE")}
            onTap={() => registration.showField(field)}
          />
        </View>
      )}
      {link && <AccountLinkCodeEntry link={link} isEnabled={!isBusy} />}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { gap: 16, paddingBottom: 16 },
  error: { gap: 4, paddingHorizontal: 8, alignItems: "flex-start" },
});
