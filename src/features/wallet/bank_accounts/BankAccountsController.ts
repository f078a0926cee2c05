/*
 * Loads the player's saved accounts and the banks to choose from, and adds, changes and deletes
 * accounts. Adding and changing first pass through `confirm`; deleting goes straight to `order`. A
 * new account is sent through a `MoneyRequest`, the other changes as plain requests, and each
 * accepted one ends in `onDone`, which reloads the list. `isBusy` spans the confirmation and the
 * wait for the answer, and keeps a second change from starting. `start` ties the data to the
 * session.
 */
import type { Backend } from "@/core/backend/Backend";
import { BackendResource } from "@/core/backend/BackendResource";
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { MoneyRequest } from "@/core/backend/MoneyRequest";
import type { Command } from "@/core/backend/protocol";
import { toOrderOutcome } from "@/core/backend/toOrderOutcome";
import { showRefusal } from "@/core/feedback/showRefusal";
import { showToast } from "@/core/feedback/showToast";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { ActionConfirmationService } from "@/features/auth/identity/ActionConfirmationService";
import type { UserSessionController } from "@/features/auth/UserSessionController";
import {
  type BankAccountDraft,
  type BankAccountModel,
  type FinancialCompany,
  readBankAccounts,
  readFinancialCompanies,
} from "./BankAccountModel";

/**
 * The `rid` is the command in capitals: `get_bank_account` is asked for as `GET_BANK_ACCOUNT`.
 */
const ask = (command: string) => ({ command, params: {}, rid: command.toUpperCase() });

/**
 * One command serves both cases. With an `id` the request names the account to replace and gets
 * the `rid` of an update; without one it adds an account. `created` is in whole seconds, so 5999
 * milliseconds would become 5.
 */
const buildSaveBankAccountRequest = (account: BankAccountDraft, id?: number): Command => ({
  command: "save_bank_account",
  params: {
    account_id: account.accountId,
    account_type: account.accountType,
    bank_id: account.bankId,
    bank_name: account.bankName,
    branch: account.branch,
    created: Math.floor(Date.now() / 1000),
    ...(id !== undefined && { current_bank_account_id: id }),
    display_name: account.displayName,
  },
  rid: id === undefined ? "SAVE_BANK_ACCOUNT" : "UPDATE_BANK_ACCOUNT",
});

const buildDeleteBankAccountRequest = (id: number): Command => ({
  command: "delete_bank_account",
  params: { bank_account_id: id },
  rid: "DELETE_BANK_ACCOUNT",
});

/**
 * The names are also the last part of text keys: `SAVE` leads to
 * `BANK_ACCOUNTS.SUCCESS_DESCRIPTION.SAVE` or `BANK_ACCOUNTS.ERROR_DIALOG.SAVE`. A new kind of
 * change needs both texts.
 */
type Change = "SAVE" | "UPDATE" | "DELETE";

/** The accounts at banks to which the player withdraws. */
export class BankAccountsController extends ChangeNotifier {
  readonly accounts: BackendResource<readonly BankAccountModel[]>;
  readonly financialCompanies: BackendResource<readonly FinancialCompany[]>;
  private readonly creation: MoneyRequest;
  /** A change is being sent, or waits for the player's face scan. */
  private isChanging = false;

  constructor(
    private readonly backend: Backend,
    private readonly session: Pick<UserSessionController, "follow">,
    private readonly confirmations: Pick<ActionConfirmationService, "runWithActionConfirmation">,
  ) {
    super();
    this.accounts = new BackendResource(backend, ask("get_bank_account"), readBankAccounts, []);
    this.financialCompanies = new BackendResource(
      backend,
      ask("get_financial_companies"),
      readFinancialCompanies,
      [],
    );
    this.creation = new MoneyRequest(backend, {
      title: "BANK_ACCOUNTS.DOUBT.TITLE",
      question: "BANK_ACCOUNTS.DOUBT.QUESTION",
      listName: "BANK_ACCOUNTS.TITLE",
      openList: () => openPage("BankAccountsPage"),
    });
    // Components select values such as `financialCompanies.status` through this controller, so
    // changes in these three must reach its listeners.
    this.include(this.accounts, this.financialCompanies, this.creation);
  }

  /**
   * Two sources, because a new account is tracked by `creation` once it's sent, and everything
   * else by `isChanging`.
   */
  get isBusy() {
    return this.isChanging || this.creation.isUnderWay;
  }

  start() {
    this.own(
      this.session.follow({
        onProfile: () => this.accounts.refresh(),
        onLogout: () => this.forget(),
      }),
    );
  }

  /**
   * `leaveForm` closes the form once the account is saved. It mustn't close anything else: the player
   * may have opened another page by then.
   */
  saveNew(account: BankAccountDraft, leaveForm: () => void) {
    this.confirm(() => {
      // From here `creation` reports that it's under way. The callback below never resets the
      // flag, so leaving it set would keep the controller busy for good.
      this.setChanging(false);
      this.creation.send(buildSaveBankAccountRequest(account), (outcome) => {
        // Without a clear answer the account may exist already, so the list is loaded again and
        // the form stays open.
        if (outcome.status === "unknown") this.accounts.load();
        else if (outcome.status === "accepted") this.onDone("SAVE", leaveForm);
        else explain("SAVE", outcome.answer);
      });
    });
  }

  saveChanges(account: BankAccountModel, leaveForm: () => void) {
    // Built before the confirmation, so the request holds the account as it was when the player
    // tapped.
    const request = buildSaveBankAccountRequest(account, account.id);
    this.confirm(() => this.order(request, "UPDATE", leaveForm));
  }

  deleteAccount(id: number) {
    // Deleting skips `confirm`, so it has to check and set the flag itself.
    if (this.isBusy) return;
    this.setChanging(true);
    this.order(buildDeleteBankAccountRequest(id), "DELETE");
  }

  /**
   * Drops the tap if a change is under way. The flag is set before the confirmation starts, so a
   * second tap during it does nothing; cancelling clears it again, and otherwise `action` has to
   * see to that.
   */
  private confirm(action: () => void) {
    if (this.isBusy) return;
    this.setChanging(true);
    this.confirmations.runWithActionConfirmation(action, {
      onCancel: () => this.setChanging(false),
    });
  }

  private order(request: Command, change: Change, leaveForm?: () => void) {
    const dispose = this.backend.request(request, (answered) => {
      const outcome = toOrderOutcome(answered);
      // Cleared before the outcomes are told apart, so accepted, refused and unanswered changes
      // all leave the controller free.
      this.setChanging(false);
      if (outcome.status === "accepted") return this.onDone(change, leaveForm);
      if (outcome.status !== "unknown") return explain(change, outcome.answer);
      // Timed out: the change may still have been carried out.
      this.accounts.load();
      showRefusal({ errorText: translate("USER.USER_ALERTS.NO_ANSWER") });
    });
    // Kept under a name so that `forget` can drop this request alone.
    this.own(dispose, "change");
  }

  /**
   * `leaveForm` does nothing by default, since deleting has no form to close.
   */
  private onDone(change: Change, leaveForm = () => {}) {
    this.accounts.load();
    leaveForm();
    showToast(translate(`BANK_ACCOUNTS.SUCCESS_DESCRIPTION.${change}`), { type: "success" });
  }

  private forget() {
    // Comes first, so that the answer to the last player's change isn't handled after the logout.
    this.disposeOwned("change");
    this.accounts.clear();
    this.setChanging(false);
  }

  private setChanging(next: boolean) {
    this.isChanging = next;
    this.notify();
  }
}

const explain = (change: Change, answer: Pick<CustomCorvexAnswer, "errorText">) =>
  showRefusal(answer, `BANK_ACCOUNTS.ERROR_DIALOG.${change}`);
