/*
 * Renders the bank, the kind and the number of an account that is being added. The draft belongs
 * to the parent: each field shows a value from `account` and reports just its own changes through
 * `onChanged`. The banks come from the controller's resource, which is watched while the fields
 * are mounted, and their field gives way to a skeleton, an error or an empty text as needed.
 */
import { useEffect } from "react";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { CustomOptionField } from "@/ui_kit/fields/CustomOptionField";
import { CustomTextField } from "@/ui_kit/fields/CustomTextField";
import { SectionContent } from "@/ui_kit/states/SectionContent";
import { SkeletonBlock } from "@/ui_kit/states/SkeletonBlock";
import { type BankAccountDraft, bankAccountTypes } from "../BankAccountModel";
import { BankAccountsController } from "../BankAccountsController";

interface Props {
  readonly account: BankAccountDraft;
  /**
   * Takes a value and its field's name. The number field spreads the whole result into its props,
   * so the keys have to match those props; the bank field uses just `errorText`.
   */
  readonly wrong: (value: string, name: string) => { isValid?: boolean; errorText?: string };
  readonly onChanged: (changes: Partial<BankAccountDraft>) => void;
}

const textOf = (name: string) => translate(`BANK_ACCOUNTS.CRUD.${name}`);

/** The fields that can't be changed once the account is saved. */
export function NewAccountFields({ account, wrong, onChanged }: Props) {
  // Both are taken off the resource and called on their own, so they must work without `this`.
  const { watch, load } = useController(BankAccountsController).financialCompanies;
  const status = useController(BankAccountsController, (it) => it.financialCompanies.status);
  const companies = useController(BankAccountsController, (it) => it.financialCompanies.value);
  // Returns what `watch` returns, so that React ends the watching when the fields unmount.
  useEffect(() => watch(), [watch]);
  // A `bankId` that isn't in the list leaves the bank field without a value. Choosing a bank
  // reports its id and name in one change, so the draft can't hold the id of one bank with the
  // name of another.
  return (
    <>
      <SectionContent
        isField
        status={status}
        isEmpty={companies.length === 0}
        emptyText={textOf("BANK_NAME.NONE")}
        errorText={textOf("BANK_NAME.NOT_LOADED")}
        skeleton={<SkeletonBlock height={60} radius={5} />}
        onRetry={load}
      >
        <CustomOptionField
          label={textOf("BANK_NAME.TITLE")}
          pageTitle={translate("BANK_ACCOUNTS.SELECTOR.BANK_NAME.TITLE")}
          hint={textOf("BANK_NAME.HINT")}
          options={companies}
          value={companies.find(({ companyId }) => companyId === account.bankId)}
          labelOf={({ name }) => name}
          isSearchable
          onChanged={({ companyId, name }) => onChanged({ bankId: companyId, bankName: name })}
          errorText={wrong(account.bankId, "BANK_NAME").errorText}
        />
      </SectionContent>
      <CustomOptionField
        label={textOf("BANK_TYPE.TITLE")}
        options={[...bankAccountTypes.keys()]}
        value={account.accountType}
        labelOf={(type) => translate(bankAccountTypes.get(type) ?? "")}
        onChanged={(accountType) => onChanged({ accountType })}
      />
      <CustomTextField
        label={textOf("NUMBER.TITLE")}
        hint={textOf("NUMBER.HINT_TEXT")}
        maxLength={100}
        value={account.accountId}
        onChanged={(text) => onChanged({ accountId: text })}
        {...wrong(account.accountId, "NUMBER")}
      />
    </>
  );
}
