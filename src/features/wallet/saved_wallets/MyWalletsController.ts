import type { Backend } from "@/core/backend/Backend";
import { BackendResource } from "@/core/backend/BackendResource";
import type { RequestOutcome } from "@/core/backend/sendRequest";
import { showFailure } from "@/core/feedback/showRefusal";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { UserSessionController } from "@/features/auth/UserSessionController";
import { readSavedPaymentWallets, type SavedPaymentWallet } from "./SavedPaymentWallet";

const walletsRequest = {
  command: "get_payment_wallets",
  params: {},
  rid: "MY_WALLETS_GET_WALLETS",
};

const buildDeletePaymentWalletRequest = (id: number) => ({
  command: "delete_player_payment_wallet",
  params: { id },
  rid: "DELETE_PLAYER_PAYMENT_WALLET",
});

/** The cards and accounts that the backend remembers for the player. */
export class MyWalletsController extends ChangeNotifier {
  readonly wallets: BackendResource<readonly SavedPaymentWallet[]>;
  /** Ids of the wallets that are being deleted. */
  deleted: ReadonlySet<number> = new Set();

  constructor(
    private readonly backend: Backend,
    private readonly session: Pick<UserSessionController, "follow">,
  ) {
    super();
    this.wallets = new BackendResource(backend, walletsRequest, readSavedPaymentWallets, []);
    this.include(this.wallets);
  }

  start() {
    this.own(
      this.session.follow({
        onProfile: () => this.wallets.refresh(),
        onLogout: () => this.forget(),
      }),
    );
  }

  deleteWallet(id: number) {
    if (this.deleted.has(id)) return;
    this.setDeleted([...this.deleted, id]);
    const request = buildDeletePaymentWalletRequest(id);
    this.own(
      this.backend.request(request, (outcome) => this.onDeleted(id, outcome)),
      id,
    );
  }

  private onDeleted(id: number, outcome: RequestOutcome) {
    // Cleared by a logout: the wallet was another player's.
    if (!this.deleted.has(id)) return;
    this.setDeleted([...this.deleted].filter((other) => other !== id));
    if (outcome.status === "answered") {
      this.wallets.replace(this.wallets.value.filter((wallet) => wallet.id !== id));
    } else {
      showFailure(outcome);
    }
    // After a timeout, the wallet may be gone all the same. After a success, a list in flight may still
    // contain it.
    this.wallets.load();
  }

  private forget() {
    this.wallets.clear();
    this.setDeleted([]);
  }

  private setDeleted(ids: readonly number[]) {
    this.deleted = new Set(ids);
    this.notify();
  }
}
