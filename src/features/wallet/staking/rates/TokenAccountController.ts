/*
 * Decides what a request to open the token account leads to. Tokens in the profile's wallets open
 * the account at once; otherwise the balances are requested, and the outcome leads to the account,
 * to an offer to open one, or to a failure message. `isWaiting` marks the time between request and
 * outcome and blocks further taps. `start` has to run first, so that a logout cancels a pending
 * request.
 */
import type { Backend } from "@/core/backend/Backend";
import type { Command } from "@/core/backend/protocol";
import type { RequestOutcome } from "@/core/backend/sendRequest";
import { showAlert } from "@/core/feedback/showAlert";
import { showFailure } from "@/core/feedback/showRefusal";
import { translate } from "@/core/localization/translate";
import { lenientList, money } from "@/core/parsing/readLenient";
import { at, type Infer, list, object, text } from "@/core/parsing/schemas";
import { currentCurrency } from "@/core/session/currentCurrency";
import { tokenCurrency } from "@/core/session/tokenCurrency";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { UserSessionController } from "@/features/auth/UserSessionController";
import type { ChildSessionController } from "@/features/auth/wallets/ChildSessionController";

const accountsRequest: Command = {
  command: "get_children_balances",
  params: {},
  rid: "GET_CHILDREN_BALANCES",
};

/**
 * Maps the backend's field names to the ones `hasTokens` reads, the same as in the profile's
 * wallets.
 */
const account = { currencyId: at("CurrencyId", text()), balance: at("Balance", money) };

type Account = Infer<typeof account>;

const readAccounts = object({ found: at("details", lenientList(list(account))) });

/** Switches to the player's account in the site's token. Asks first if there are no tokens in it. */
export class TokenAccountController extends ChangeNotifier {
  /** The player has tapped, and waits for the list of their accounts. */
  isWaiting = false;

  constructor(
    private readonly backend: Backend,
    private readonly session: Pick<UserSessionController, "follow" | "profile">,
    private readonly accounts: Pick<ChildSessionController, "requestChildSession">,
  ) {
    super();
  }

  start() {
    this.own(this.session.follow({ onLogout: () => this.stop() }));
  }

  readonly open = () => {
    if (this.isWaiting) return;
    if (hasTokens(this.session.profile.balance.wallets)) return this.enter();
    // The balances that came with the login may be missing or stale: requests them again.
    this.setWaiting(true);
    // Owned under a name so that `stop` can drop just this request.
    this.own(
      this.backend.request(accountsRequest, (outcome) => this.onAccounts(outcome)),
      "accounts",
    );
  };

  private onAccounts(outcome: RequestOutcome) {
    // Comes first so that each outcome, failure included, lets the player tap again.
    this.setWaiting(false);
    // Returns before the list is read: a failure says nothing about the balance, and must not lead
    // to the offer.
    if (outcome.status !== "answered") return showFailure(outcome);
    const { found } = readAccounts(outcome.answer.data, "accounts");
    if (hasTokens(found)) this.enter();
    else this.offerAccount();
  }

  /**
   * An arrow function, since it is handed to the alert as a callback and still needs the
   * controller as `this`.
   */
  private readonly enter = () => this.accounts.requestChildSession(tokenCurrency);

  private offerAccount() {
    const textOf = (name: string, values?: Record<string, string>) =>
      translate(`MULTI_WALLET.CREATE_KZQ_WALLET.ALERT.${name}`, values);
    showAlert(textOf("TITLE"), {
      subtitle: textOf("SUBTITLE", { curency: currentCurrency() }),
      primaryAction: {
        label: textOf("CONFIRM_BUTTON"),
        style: "constructive",
        onPressed: this.enter,
      },
      lastAction: { label: textOf("CANCEL_BUTTON"), style: "cancel" },
    });
  }

  private stop() {
    // Without this, an answer arriving after logout would still open the account or show an alert.
    this.disposeOwned("accounts");
    this.setWaiting(false);
  }

  private setWaiting(isWaiting: boolean) {
    this.isWaiting = isWaiting;
    this.notify();
  }
}

/**
 * An account with zero tokens counts the same as no account. With KZQ as the token, KZQ 3000
 * passes, while KZQ 0 and EUR 50 don't.
 */
const hasTokens = (accounts: readonly Account[]) =>
  accounts.some(({ currencyId, balance }) => currencyId === tokenCurrency && !balance.isZero());
