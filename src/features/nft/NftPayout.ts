import { Decimal } from "decimal.js";
import type { Backend } from "@/core/backend/Backend";
import { BackendResource } from "@/core/backend/BackendResource";
import { MoneyRequest } from "@/core/backend/MoneyRequest";
import type { OrderOutcome } from "@/core/backend/toOrderOutcome";
import { requirePersonalId } from "@/core/feedback/requirePersonalId";
import { showAlert } from "@/core/feedback/showAlert";
import { showRefusal } from "@/core/feedback/showRefusal";
import { showToast } from "@/core/feedback/showToast";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { Disposer } from "@/core/state/Disposer";
import type { ActionConfirmationService } from "@/features/auth/identity/ActionConfirmationService";
import type { UserSessionController } from "@/features/auth/UserSessionController";
import type { WithdrawalController } from "@/features/wallet/withdrawal/WithdrawalController";
import {
  trackNftWithdrawalClick,
  trackNftWithdrawalError,
  trackNftWithdrawalSuccess,
} from "./nftEvents";
import { buildNftWithdrawCommand, savedWalletFieldsNftRequest } from "./nftRequests";
import { type PayoutFieldOption, readPayoutOptions } from "./PayoutFieldOption";

/** Pays points out as money, to a card that the player has used before. */
export class NftPayout extends ChangeNotifier {
  readonly options: BackendResource<readonly PayoutFieldOption[]>;
  /** The player has tapped the payout button. The payout page opens once the cards have loaded. */
  isOpening = false;
  private isShown = false;
  /** The player is asked for their personal id, or to confirm that it's them. */
  private isConfirming = false;
  private readonly order: MoneyRequest;

  constructor(
    backend: Backend,
    private readonly session: Pick<UserSessionController, "profile">,
    private readonly confirmations: Pick<ActionConfirmationService, "runWithActionConfirmation">,
    withdrawals: Pick<WithdrawalController, "openRequests">,
    /**
     * Called just before a payout is ordered. Returns a function for the outcome, which subtracts the
     * points that were paid out (0 unless the payout was accepted) and reloads the player's points.
     */
    private readonly beginOrder: () => (points: Decimal) => void,
  ) {
    super();
    this.options = new BackendResource<readonly PayoutFieldOption[]>(
      backend,
      savedWalletFieldsNftRequest,
      readPayoutOptions,
      [],
    );
    this.order = new MoneyRequest(backend, {
      title: "NFT_REWARDS.DOUBT.PAYOUT",
      question: "NFT_REWARDS.DOUBT.PAYOUT_AGAIN",
      listName: "NFT_REWARDS.DOUBT.WITHDRAWALS",
      openList: () => withdrawals.openRequests(),
    });
    this.include(this.options, this.order);
    this.own(this.options.addListener(() => this.openWhenLoaded()));
  }

  get isBusy(): boolean {
    return this.isConfirming || this.order.isUnderWay;
  }

  /** Opens the payout page once the cards have loaded, unless `stopOpening` comes first. */
  requestPayoutOptions() {
    if (this.isOpening) return;
    trackNftWithdrawalClick();
    this.isOpening = true;
    this.options.load();
  }

  /**
   * Call it when the player leaves the page with the payout button: the payout page then doesn't open
   * any more.
   */
  readonly stopOpening = () => {
    if (!this.isOpening) return;
    this.isOpening = false;
    this.options.clear();
  };

  /**
   * Loads the cards for the payout page, unless `requestPayoutOptions` has just loaded them. Returns a
   * disposer for when the page closes.
   */
  show(): Disposer {
    this.isShown = true;
    if (this.options.status !== "loaded") this.options.load();
    return () => {
      this.isShown = false;
      this.options.clear();
    };
  }

  /**
   * Call it directly in the tap handler, so that it pays out what the player saw. `onDone` runs once the
   * payout is accepted.
   */
  async withdraw(cardId: number, amount: Decimal, onDone: () => void) {
    if (this.isBusy) return;
    this.setConfirming(true);
    const { personalId } = this.session.profile.personal;
    if (!(await requirePersonalId(personalId))) return this.setConfirming(false);
    const send = () => {
      this.setConfirming(false);
      const onPaid = this.beginOrder();
      this.order.send(buildNftWithdrawCommand(cardId, amount), (outcome) => {
        onPaid(outcome.status === "accepted" ? amount : new Decimal(0));
        this.tell(outcome, onDone);
      });
    };
    this.confirmations.runWithActionConfirmation(send, {
      onCancel: () => this.setConfirming(false),
    });
  }

  /** Another account may have other cards, and a deposit may have brought one. */
  refresh() {
    if (this.isShown) this.options.load();
  }

  forget() {
    this.isOpening = false;
    this.options.clear();
  }

  private openWhenLoaded() {
    const { status } = this.options;
    if (!this.isOpening || status === "loading") return;
    this.isOpening = false;
    if (status === "loaded") return void openPage("NftWithdrawalPage");
    this.options.clear();
    offerDeposit();
  }

  private tell(outcome: OrderOutcome, onDone: () => void) {
    if (outcome.status === "unknown") return;
    const { status, answer } = outcome;
    if (status === "accepted") {
      trackNftWithdrawalSuccess();
      onDone();
      showToast(translate("NFT_REWARDS.TOAST_SUCCESS_TEXT"), { type: "success" });
      return;
    }
    if (status === "refused") trackNftWithdrawalError(answer);
    showRefusal(answer, "NFT_REWARDS.SHOW_ALERT.TITLE_INFO");
  }

  private setConfirming(next: boolean) {
    this.isConfirming = next;
    this.notify();
  }
}

/**
 * Shown if the player's cards couldn't be loaded. The backend only has cards with which they have
 * deposited.
 */
const offerDeposit = () =>
  showAlert(translate("NFT_REWARDS.SHOW_ALERT_ERROR.TITLE"), {
    subtitle: translate("NFT_REWARDS.SHOW_ERROR_SUBTITLE"),
    style: "destructive",
    isError: true,
    primaryAction: {
      label: translate("CHAT.COMMON.ERROR.DEPOSIT.BUTTON.CONFIRM"),
      style: "constructive",
      onPressed: () => openPage("DepositPage", { balance: "casino" }),
    },
    lastAction: { label: translate("NFT_REWARDS.SHOW_ALERT_ERROR.CANCEL"), style: "cancel" },
  });
