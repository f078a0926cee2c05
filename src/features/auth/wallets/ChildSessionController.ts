import type { Backend } from "@/core/backend/Backend";
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import type { Command } from "@/core/backend/protocol";
import type { RequestOutcome } from "@/core/backend/sendRequest";
import { showFailure, showRefusal } from "@/core/feedback/showRefusal";
import { whenNoOverlay } from "@/core/feedback/whenNoOverlay";
import { setTokenCurrencyGuard } from "@/core/links/guardTokenCurrencySwitch";
import { closeCoveredPage } from "@/core/navigation/closePage";
import { navigationValues } from "@/core/navigation/navigationValues";
import { readJsonPath } from "@/core/parsing/readJsonPath";
import { accountSwitch } from "@/core/session/accountSwitch";
import { currentUserId } from "@/core/session/currentUserId";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { UserProfile } from "../UserProfile";
import type { UserSessionController } from "../UserSessionController";
import { guardTokenCurrency } from "./guardTokenCurrency";

type Session = Pick<
  UserSessionController,
  | "addListener"
  | "clearSession"
  | "follow"
  | "isLoggedIn"
  | "isLoggingOut"
  | "isProfileLoaded"
  | "profile"
  | "switchAccount"
>;

/** The backend's code for a main login that has ended. */
const sessionOver = "1006";

const buildChildSessionRequest = (currencyId?: string): Command => ({
  command: "get_child_session",
  params: { currency_id: currencyId },
  rid: "GET_CHILD_SESSION",
});

const parentSessionRequest: Command = {
  command: "get_parent_session",
  params: {},
  rid: "GET_PARENT_SESSION",
};

const hasOrder = () => [...accountSwitch.orders.values()].includes(currentUserId());

/**
 * Switches between a player's main account and those in other currencies. Each has a login of its own,
 * so the whole session is replaced.
 */
export class ChildSessionController extends ChangeNotifier {
  /** The account that the player is switching to. */
  private next?: { readonly userId: string; readonly onSwitched: () => void };

  constructor(
    private readonly backend: Backend,
    private readonly session: Session,
  ) {
    super();
  }

  /** True until the other account's profile has loaded, or the switch has failed. */
  get isSwitching(): boolean {
    return accountSwitch.isUnderWay;
  }

  start() {
    this.own(this.session.follow({ onProfile: (profile) => this.onProfile(profile) }));
    this.own(this.session.addListener(() => this.onSession()));
    this.own(accountSwitch.addListener(() => this.onSwitch()));
    setTokenCurrencyGuard((action) =>
      this.own(guardTokenCurrency(this.session, this, action), "guard"),
    );
    this.own(() => setTokenCurrencyGuard());
    this.own(() => accountSwitch.setUnderWay(false));
  }

  /**
   * Switches to the account in this currency, by default the site's own crypto token. `onSwitched` runs
   * once its profile has loaded, and not if the switch fails.
   */
  requestChildSession(currencyId?: string, onSwitched?: () => void) {
    this.request(buildChildSessionRequest(currencyId), false, onSwitched);
  }

  returnToParent() {
    this.request(parentSessionRequest, true);
  }

  private request(request: Command, isBack: boolean, onSwitched = () => {}) {
    if (this.isSwitching || this.session.isLoggingOut) return;
    this.setSwitching(true);
    const send = () => {
      accountSwitch.isWaiting = false;
      this.own(
        this.backend.request(request, (outcome) => this.onOutcome(outcome, isBack, onSwitched)),
        "switch",
      );
    };
    if (!hasOrder()) return send();
    accountSwitch.isWaiting = true;
    const isBusy = () => {
      // An order may wait there for a code, or for the player's face.
      closeCoveredPage("SmsConfirmPage");
      closeCoveredPage("AppWebPage");
      return hasOrder();
    };
    // Players read what became of their order while they're still in its account. Toasts stay through the
    // switch.
    this.own(whenNoOverlay(send, { isBusy, ignoresToasts: true }), "switch");
  }

  private onOutcome(outcome: RequestOutcome, isBack: boolean, onSwitched: () => void) {
    if (outcome.status === "answered") return this.enter(outcome.answer, isBack, onSwitched);
    this.setSwitching(false);
    // Some refusals also end the login. Then the player has already been told why.
    if (!this.session.isLoggedIn) return;
    const isOver = outcome.status === "refused" && outcome.answer.errorCode === sessionOver;
    if (isOver) this.session.clearSession();
    else showFailure(outcome);
  }

  private enter(answer: CustomCorvexAnswer, isBack: boolean, onSwitched: () => void) {
    const authToken = readJsonPath(answer, ["details", "Token"], "text");
    const userId = String(readJsonPath(answer, ["details", "UserId"], "any") ?? "");
    if (!authToken || !userId) return this.fail();
    const parentCurrency = readJsonPath(answer, ["details", "ParentCurrency"], "text");
    this.session.switchAccount({ authToken, userId }, isBack ? "" : parentCurrency);
    this.next = { userId, onSwitched };
  }

  private onProfile({ personal }: UserProfile) {
    // Selects the current account's tab on all pages that have one for each account.
    navigationValues.setValue("walletIndex", { index: personal.ownerId === undefined ? 0 : 1 });
    const { next } = this;
    if (!next) return;
    // If the new token failed, the saved password may have restored another account.
    if (currentUserId() !== next.userId) return this.fail();
    this.setSwitching(false);
    next.onSwitched();
  }

  /** Cancels the switch on logout: a late answer would log the next player in to this one's account. */
  private onSession() {
    const { isLoggedIn, isLoggingOut } = this.session;
    if (this.isSwitching && (!isLoggedIn || isLoggingOut)) this.setSwitching(false);
  }

  /** An order without an answer, or a payment that goes on, also calls the switch off: the player stays. */
  private onSwitch() {
    if (!this.isSwitching) this.disposeOwned("switch");
    this.notify();
  }

  private fail() {
    this.setSwitching(false);
    showRefusal({ errorText: "" });
  }

  private setSwitching(isSwitching: boolean) {
    this.next = undefined;
    accountSwitch.setUnderWay(isSwitching);
  }
}
