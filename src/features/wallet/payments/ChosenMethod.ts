import type { Backend } from "@/core/backend/Backend";
import type { LoadStatus } from "@/core/backend/LoadStatus";
import type { Command } from "@/core/backend/protocol";
import type { RequestOutcome } from "@/core/backend/sendRequest";
import type { BalanceKind } from "@/core/navigation/pages";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { Disposer } from "@/core/state/Disposer";
import type { UserPersonalInfo, UserProfile } from "@/features/auth/UserProfile";
import type { UserSessionController } from "@/features/auth/UserSessionController";
import type { AmountRules } from "./amountBounds";
import { type PaymentFormField, parsePaymentFormFields } from "./PaymentFormField";
import { PaymentMakeMethodController } from "./PaymentMakeMethodController";
import type { PaymentDirection, PaymentSystemModel } from "./PaymentSystemModel";

/** The method that the player has chosen, and its form. */
export class ChosenMethod extends ChangeNotifier {
  system?: PaymentSystemModel;
  form?: PaymentMakeMethodController;
  /** The form's load status: some forms come from the backend. */
  status: LoadStatus = "init";
  /** Why the form failed to load. */
  errorText = "";
  private balance: BalanceKind = "sport";
  private account?: string;
  /** Identifies the current choice, so that `show` only resets its own. */
  private choice = Symbol("choice");

  constructor(
    private readonly backend: Backend,
    private readonly session: Pick<UserSessionController, "profile">,
    private readonly direction: PaymentDirection,
    private readonly rulesOf: (system: PaymentSystemModel) => AmountRules,
  ) {
    super();
    this.own(() => this.form?.dispose());
  }

  choose(system: PaymentSystemModel, balance: BalanceKind, account?: string) {
    this.leave();
    this.choice = Symbol("choice");
    this.system = system;
    this.balance = balance;
    this.account = account;
    this.load();
  }

  /**
   * Call it when the form's page opens. Returns a disposer that resets the choice, unless the player has
   * chosen again by then.
   */
  show(): Disposer {
    const { choice } = this;
    return () => {
      if (choice === this.choice) this.leave();
    };
  }

  load() {
    const { system, direction } = this;
    if (!system) return;
    const isDeposit = direction === "deposit";
    if (!(isDeposit ? system.depositSaveable : system.withdrawSaveable)) {
      return this.showForm(isDeposit ? system.depositFormFields : system.withdrawFormFields);
    }
    const request = buildSavedFieldsRequest(direction, this.balance, system.paymentId);
    this.own(
      this.backend.request(request, (outcome) => this.onSavedFields(outcome)),
      "load",
    );
    this.change("loading");
  }

  /**
   * Shows a form, also a further one that the backend asks for. Fields that both have keep their values.
   */
  showForm(fields: readonly PaymentFormField[]) {
    const { system, form: last } = this;
    if (!system) return;
    const rules = this.rulesOf(system);
    this.form = new PaymentMakeMethodController(fields, rules, this.findInProfile, this.account);
    if (last) this.form.takeOver(last);
    last?.dispose();
    this.change("loaded");
  }

  readProfile() {
    this.form?.readProfile();
  }

  /** The player has left the form. */
  leave() {
    this.disposeOwned("load");
    this.form?.dispose();
    this.form = undefined;
    this.system = undefined;
    this.change("init");
  }

  private readonly findInProfile = (name: string) => profileValue(this.session.profile, name);

  private onSavedFields(outcome: RequestOutcome) {
    if (outcome.status === "answered" && outcome.answer.data.status === "ok") {
      return this.showForm(parsePaymentFormFields(outcome.answer.data.fields));
    }
    this.change("error", outcome.status === "refused" ? outcome.answer.errorText : "");
  }

  private change(status: LoadStatus, errorText = "") {
    this.status = status;
    this.errorText = errorText;
    this.notify();
  }
}

const buildSavedFieldsRequest = (
  direction: PaymentDirection,
  balance: BalanceKind,
  paymentId: number,
): Command => ({
  command: "get_saved_wallet_fields",
  params: {
    for_product: balance,
    payment_type: direction === "deposit" ? "deposit" : "withdraw",
    service_id: paymentId,
  },
  rid: "GET_DEPOSIT_PAYMENT_INFO",
});

/** The backend's names for fields of the profile, which forms can be filled from. */
const profileMembers: ReadonlyMap<string, keyof UserPersonalInfo> = new Map([
  ["name", "name"],
  ["id", "id"],
  ["email", "email"],
  ["doc_number", "docNumber"],
  ["iban", "iban"],
  ["phone", "phone"],
  ["personal_id", "personalId"],
]);

function profileValue({ personal }: UserProfile, name: string): string {
  const member = profileMembers.get(name);
  return member ? String(personal[member] ?? "") : "";
}
