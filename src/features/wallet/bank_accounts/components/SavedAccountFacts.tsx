/*
 * Shows the bank, number and kind of a saved account as fixed values, with no way to edit them.
 */
import { translate } from "@/core/localization/translate";
import { FixedValue } from "@/ui_kit/fields/FixedValue";
import { type BankAccountDraft, bankAccountTypes } from "../BankAccountModel";

/** The details of a saved account that can't be changed. */
export function SavedAccountFacts({ account }: { readonly account: BankAccountDraft }) {
  // Undefined for a code outside the map, such as 7. The row for the kind is then left out, while
  // the account's own code stays untouched.
  const type = bankAccountTypes.get(account.accountType);
  return (
    <>
      <FixedValue
        label={translate("BANK_ACCOUNTS.CRUD.BANK_NAME.TITLE")}
        value={account.bankName}
      />
      <FixedValue label={translate("BANK_ACCOUNTS.CRUD.NUMBER.TITLE")} value={account.accountId} />
      {type && (
        <FixedValue
          label={translate("BANK_ACCOUNTS.CRUD.BANK_TYPE.TITLE")}
          value={translate(type)}
        />
      )}
    </>
  );
}
