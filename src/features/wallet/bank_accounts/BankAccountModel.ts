import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { listOf } from "@/core/parsing/listOf";
import { lenientList, lenientObject } from "@/core/parsing/readLenient";
import { at, type Infer, integer, list, text } from "@/core/parsing/schemas";

const account = {
  id: at("Id", integer()),
  /** The account number, as the bank writes it. */
  accountId: at("AccountId", text()),
  accountType: at("AccountType", integer()),
  bankId: at("BankId", text()),
  bankName: at("BankName", text()),
  branch: at("Branch", text()),
  /** The name that the player has given the account. */
  displayName: at("DisplayName", text()),
};

const company = { companyId: at("CompanyId", text()), name: at("Name", text()) };

/** An account at a bank to which the player withdraws. */
export type BankAccountModel = Infer<typeof account>;

/** An account that isn't saved yet, so without an id. */
export type BankAccountDraft = Omit<BankAccountModel, "id">;

/** A bank that players can choose. */
export type FinancialCompany = Infer<typeof company>;

/** The backend's codes of the kinds of accounts, with their text keys. */
export const bankAccountTypes: ReadonlyMap<number, string> = new Map([
  [1, "BANK_ACCOUNTS.TYPE.CHEKING"],
  [2, "BANK_ACCOUNTS.TYPE.SALARY"],
  [3, "BANK_ACCOUNTS.TYPE.SAVINGS"],
  [4, "BANK_ACCOUNTS.TYPE.TRANSACTIONAL"],
]);

type Answer = Pick<CustomCorvexAnswer, "data">;

const readAccounts = lenientList(list(lenientObject(account)));
const readCompanies = lenientList(list(lenientObject(company)));

export const readBankAccounts = ({ data }: Answer): readonly BankAccountModel[] =>
  readAccounts(listOf(data.details), "bank accounts");

export const readFinancialCompanies = ({ data }: Answer): readonly FinancialCompany[] =>
  readCompanies(listOf(data.details), "banks");
