/*
 * Shows the closure policy, a text field for the reason and the button that closes the account.
 * The text lives in the page's state and goes to ExclusionProofService on a tap.
 * SelfExclusionController tells whether a request is under way, which the button shows as loading.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { ProtectionPage } from "@/features/auth/components/ProtectionPage";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { CustomTextField } from "@/ui_kit/fields/CustomTextField";
import { PageFooter } from "@/ui_kit/frames/PageFooter";
import { AppText } from "@/ui_kit/text/AppText";
import { ExclusionProofService } from "../exclusion/ExclusionProofService";
import { SelfExclusionController } from "../exclusion/SelfExclusionController";

/**
 * Serves both as the field's limit and in the counter below it, so the two can't disagree. After
 * 12 characters the counter gets 12 and 50.
 */
const longestReason = 50;

/**
 * `args` fills the gaps in a text, here `length` and `most` of the counter. They must be strings,
 * so the numbers are converted first.
 */
const textOf = (key: string, args?: Readonly<Record<string, string>>) =>
  translate(`USER.USER_PAGE.ACCOUNT_CLOSURE.${key}`, args);

/** Players type why they leave. The button then closes their account, without a confirmation dialog. */
export function AccountClosurePage() {
  const exclusions = useController(ExclusionProofService);
  const isUnderWay = useController(SelfExclusionController, (it) => it.isUnderWay);
  // Empty at first, which keeps the button disabled until something is typed.
  const [reason, setReason] = useState("");
  return (
    <ProtectionPage
      title={textOf("TITLE")}
      text={textOf("POLICY")}
      actions={
        <PageFooter>
          <CustomButton
            style="secondary"
            text={textOf("CONFIRM_BUTTON")}
            isEnabled={reason !== ""}
            isLoading={isUnderWay}
            onTap={() => exclusions.closeAccount(reason)}
          />
        </PageFooter>
      }
    >
      <View style={styles.field}>
        <CustomTextField
          isMultiline
          height={116}
          label={textOf("REASON_FIELD_TITLE")}
          value={reason}
          onChanged={setReason}
          maxLength={longestReason}
          submitBehavior="newline"
          below={
            <AppText size="small" weight={600} color="textSecondary" style={styles.count}>
              {textOf("LENGTH", { length: String(reason.length), most: String(longestReason) })}
            </AppText>
          }
        />
      </View>
    </ProtectionPage>
  );
}

const styles = StyleSheet.create({
  field: { paddingHorizontal: 8 },
  count: { paddingTop: 3, paddingHorizontal: 8 },
});
