/*
 * Shows a code entry and a button to continue, both tied to one controller that is started with
 * the account from the page's arguments. The controller holds the code and decides whether it can
 * be submitted. Either way of submitting ends in `submit`, which closes the page with the code as
 * its result, so acting on the code is left to whoever opened the page.
 */
import { ScrollView, StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import type { PageProps } from "@/core/navigation/PageProps";
import { useNotifier } from "@/core/state/useNotifier";
import { usePageController } from "@/core/state/usePageController";
import { PageHeader } from "@/page_frame/PageHeader";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { useKeyboardAwareScroll } from "@/ui_kit/fields/useKeyboardAwareScroll";
import { PageFooter } from "@/ui_kit/frames/PageFooter";
import { AccountLinkVerificationController } from "../account_link/AccountLinkVerificationController";
import { AccountLinkCodeEntry } from "../components/AccountLinkCodeEntry";

/** Asks for the code that proves that another account is the player's. */
export function AccountLinkPage({ arguments: account, close }: PageProps<"AccountLinkPage">) {
  const link = usePageController(AccountLinkVerificationController, (link) => link.start(account));
  const canSubmit = useNotifier(link, ({ canSubmitCode }) => canSubmitCode);
  const form = useKeyboardAwareScroll();
  const submit = () => {
    // The code entry can call this too, whatever the state of the button, so the condition is
    // checked again here, on the controller's current value.
    if (link.canSubmitCode) close(link.code);
  };
  return (
    <View style={styles.page}>
      <PageHeader title={translate("UNIQUE_GAMING_ACCOUNT.EMAIL_VALIDATION_TITLE")} />
      <ScrollView {...form} keyboardShouldPersistTaps="handled" contentContainerStyle={styles.form}>
        <AccountLinkCodeEntry link={link} onSubmitted={submit} />
      </ScrollView>
      <PageFooter>
        <CustomButton
          style="secondary"
          text={translate("UNIQUE_GAMING_ACCOUNT.CONTINUE")}
          isEnabled={canSubmit}
          onTap={submit}
          testID="AccountLinkVerification_Continue"
        />
      </PageFooter>
    </View>
  );
}

/**
 * Shrinking keeps the page within the height it is given, so that a long form scrolls instead of
 * pushing the footer out.
 */
const styles = StyleSheet.create({
  page: { flexShrink: 1 },
  form: { paddingHorizontal: 8, paddingVertical: 16 },
});
