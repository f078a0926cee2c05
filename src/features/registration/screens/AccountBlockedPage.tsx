/*
 * Shows a form for the e-mail address of a blocked account and passes what is entered to
 * `UnblockAccountController`. The controller does the sending and shows the result, so the page
 * itself only supplies texts and the loading state.
 */
import { translate } from "@/core/localization/translate";
import type { PageProps } from "@/core/navigation/PageProps";
import { useController } from "@/core/state/useController";
import { FormPage } from "@/page_frame/FormPage";
import { EmailRecoveryForm } from "../components/recovery/EmailRecoveryForm";
import { UnblockAccountController } from "../recovery/UnblockAccountController";

/** Unblocks an account after too many wrong passwords. */
export function AccountBlockedPage({ arguments: typed }: PageProps<"AccountBlockedPage">) {
  // The controller is taken for its `send`, and `isLoading` is selected separately for the form.
  // The page may be opened without arguments, in which case the form gets no contact to start
  // with.
  const recovery = useController(UnblockAccountController);
  const isLoading = useController(UnblockAccountController, ({ isLoading }) => isLoading);
  return (
    <FormPage title={translate("ACCOUNT_BLOCKED.TITLE")}>
      <EmailRecoveryForm
        contact={typed?.contact}
        title={translate("ACCOUNT_BLOCKED.DESCRIPTION")}
        label={translate("ACCOUNT_BLOCKED.FIELD.LABEL")}
        hint={translate("ACCOUNT_BLOCKED.FIELD.HINT")}
        errorText={translate("ACCOUNT_BLOCKED.FIELD.ERROR_TEXT")}
        buttonText={translate("ACCOUNT_BLOCKED.BTN_TXT")}
        isLoading={isLoading}
        onSend={(email) => recovery.send(email)}
      />
    </FormPage>
  );
}
