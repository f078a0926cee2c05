/*
 * Creates a bank account or edits a saved one, depending on whether the page got arguments. What
 * the player sees is built in layers: blank values or the saved account below, the player's edits
 * on top. Submitting checks the required fields, then hands the account and the page's `close` to
 * BankAccountsController. Errors appear only after an attempt to submit, and go away with the next
 * edit.
 */
import { useEffect, useState } from "react";
import { Keyboard, StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import type { PageProps } from "@/core/navigation/PageProps";
import { useController } from "@/core/state/useController";
import { PlayersOnly } from "@/features/auth/components/PlayersOnly";
import { FormPage } from "@/page_frame/FormPage";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { CustomTextField } from "@/ui_kit/fields/CustomTextField";
import { PageFooter } from "@/ui_kit/frames/PageFooter";
import { AppText } from "@/ui_kit/text/AppText";
import type { BankAccountDraft } from "../bank_accounts/BankAccountModel";
import { BankAccountsController } from "../bank_accounts/BankAccountsController";
import { NewAccountFields } from "../bank_accounts/components/NewAccountFields";
import { SavedAccountFacts } from "../bank_accounts/components/SavedAccountFacts";

/**
 * Gives every field a value, so the inputs of a new account start with text rather than
 * `undefined`.
 */
const blank: BankAccountDraft = {
  accountId: "",
  accountType: 1,
  bankId: "",
  bankName: "",
  branch: "",
  displayName: "",
};

/** A new account at a bank, or a saved one, of which only name and branch can change. */
export function BankAccountFormPage({ arguments: page, close }: PageProps<"BankAccountFormPage">) {
  const accounts = useController(BankAccountsController);
  const isBusy = useController(BankAccountsController, (it) => it.isBusy);
  // Stays `undefined` until the list contains the account. The selector runs on the controller's
  // changes, so the form fills in once the account arrives.
  const saved = useController(BankAccountsController, (it) =>
    it.accounts.value.find(({ id }) => id === page?.accountId),
  );
  // Holds only what the player has edited, not a copy of the account. If the saved account arrives
  // or reloads later, untouched fields take its values and edited ones stay.
  const [changes, setChanges] = useState<Partial<BankAccountDraft>>({});
  const [isJudged, setJudged] = useState(false);
  // A link may lead here before the accounts have loaded.
  useEffect(
    () => (page && !saved ? accounts.accounts.watch() : undefined),
    [page, saved, accounts],
  );
  // The order matters: edits must come last. With a saved branch "7" and a typed "12", the form
  // shows "12", while the name still comes from the saved account.
  const account = { ...(saved ?? blank), ...changes };
  const isNew = page === undefined;
  // A saved account needs only its branch, since its bank and number can't change here. The
  // display name is never required. A new account with branch "12" but no bank gives a list that
  // contains "", so it's incomplete.
  const missing = [account.branch, ...(isNew ? [account.bankId, account.accountId] : [])];
  const isComplete = !missing.includes("");
  // Any edit withdraws the verdict, which hides the errors and enables the button again, even if
  // other fields are still empty. The next submit judges anew.
  const change = (next: Partial<BankAccountDraft>) => {
    setChanges({ ...changes, ...next });
    setJudged(false);
  };
  // The verdict is set before the check, so that an incomplete form shows its errors instead of
  // silently stopping. For a saved account that hasn't loaded, neither branch runs and nothing is
  // sent.
  const submit = () => {
    setJudged(true);
    if (!isComplete) return;
    Keyboard.dismiss();
    if (isNew) accounts.saveNew(account, close);
    else if (saved) accounts.saveChanges({ ...saved, ...changes }, close);
  };
  // The result is spread into a field's props; the empty object leaves the field as it is. `name`
  // is a part of the text's key, so it must match one under BANK_ACCOUNTS.CRUD.
  const wrong = (value: string, name: string) =>
    isJudged && value === ""
      ? { isValid: false, errorText: translate(`BANK_ACCOUNTS.CRUD.${name}.ERROR_TEXT`) }
      : {};
  // The button is off after a failed attempt until the next edit, and for a saved account until
  // that account is known.
  const footer = (
    <PageFooter>
      <CustomButton
        style="secondary"
        text={translate("BANK_ACCOUNTS.CRUD.BTN_TXT")}
        isEnabled={!(isJudged && !isComplete) && (isNew || saved !== undefined)}
        isLoading={isBusy}
        onTap={submit}
      />
    </PageFooter>
  );
  // The branch drops everything but digits as it's typed or pasted: "12-3a" becomes "123". The
  // numeric keyboard alone wouldn't stop a paste.
  return (
    <FormPage
      title={translate(`BANK_ACCOUNTS.${isNew ? "CREATE" : "UPDATE"}.TITLE`)}
      actions={footer}
    >
      <PlayersOnly>
        <View style={[styles.fields, isBusy && styles.still]}>
          {!isNew && <SavedAccountFacts account={account} />}
          <CustomTextField
            label={translate("BANK_ACCOUNTS.CRUD.DISPLAY_NAME.TITLE")}
            hint={translate("BANK_ACCOUNTS.CRUD.DISPLAY_NAME.HINT_TEXT")}
            maxLength={100}
            value={account.displayName}
            onChanged={(displayName) => change({ displayName })}
          />
          {isNew && <NewAccountFields account={account} wrong={wrong} onChanged={change} />}
          <CustomTextField
            label={translate("BANK_ACCOUNTS.CRUD.BRANCH.TITLE")}
            hint={translate("BANK_ACCOUNTS.CRUD.BRANCH.HINT_TEXT")}
            maxLength={20}
            inputMode="numeric"
            value={account.branch}
            onChanged={(text) => change({ branch: text.replace(/\D/g, "") })}
            {...wrong(account.branch, "BRANCH")}
          />
          {!isNew && (
            <AppText size="caption" color="textSecondary" style={styles.note}>
              {translate("BANK_ACCOUNTS.UPDATE.NOTE")}
            </AppText>
          )}
        </View>
      </PlayersOnly>
    </FormPage>
  );
}

const styles = StyleSheet.create({
  fields: { gap: 16 },
  // Ignores touches while saving: the page is about to close, so changes would be lost.
  still: { pointerEvents: "none" },
  note: { paddingHorizontal: 8 },
});
