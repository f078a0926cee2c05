import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { mapsOf } from "@/core/parsing/listOf";

/** An account at a bank to which the player withdraws. */
export interface BankAccountModel {
  readonly id: number;
  /** Its number, as the bank writes it. */
  readonly accountId: string;
  readonly accountType: number;
  readonly bankId: string;
  readonly bankName: string;
  readonly branch: string;
  /** What the player calls it. */
  readonly displayName: string;
}

/** The same before the backend has given it an id. */
export type BankAccountDraft = Omit<BankAccountModel, "id">;

/** A bank at which players can have one. */
export interface FinancialCompany {
  readonly companyId: string;
  readonly name: string;
}

/** The backend's codes of the kinds of accounts, with their text keys. */
export const bankAccountTypes: ReadonlyMap<number, string> = new Map([
  [1, "BANK_ACCOUNTS.TYPE.CHEKING"],
  [2, "BANK_ACCOUNTS.TYPE.SALARY"],
  [3, "BANK_ACCOUNTS.TYPE.SAVINGS"],
  [4, "BANK_ACCOUNTS.TYPE.TRANSACTIONAL"],
]);

type Answer = Pick<CustomCorvexAnswer, "data">;

export const readBankAccounts = ({ data }: Answer): readonly BankAccountModel[] =>
  mapsOf(data.details).map((found) => ({
    id: Number(found.Id ?? 0),
    accountId: String(found.AccountId ?? ""),
    accountType: Number(found.AccountType ?? 0),
    bankId: String(found.BankId ?? ""),
    bankName: String(found.BankName ?? ""),
    branch: String(found.Branch ?? ""),
    displayName: String(found.DisplayName ?? ""),
  }));

export const readFinancialCompanies = ({ data }: Answer): readonly FinancialCompany[] =>
  mapsOf(data.details).map(({ CompanyId, Name }) => ({
    companyId: String(CompanyId ?? ""),
    name: String(Name ?? ""),
  }));
