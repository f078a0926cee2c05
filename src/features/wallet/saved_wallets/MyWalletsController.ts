import type { Outcome } from "@/core/backend/askOver";
import type { Backend } from "@/core/backend/Backend";
import { isMap } from "@/core/backend/isMap";
import type { LoadStatus } from "@/core/backend/LoadStatus";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { showFailure } from "@/features/auth/showRefusal";
import { parseSavedPaymentWallet, type SavedPaymentWallet } from "./SavedPaymentWallet";

const request = { command: "get_payment_wallets", params: {}, rid: "MY_WALLETS_GET_WALLETS" };

const buildDeletePaymentWalletRequest = (id: number) => ({
  command: "delete_player_payment_wallet",
  params: { id },
  rid: "DELETE_PLAYER_PAYMENT_WALLET",
});

/** The cards and accounts that the backend remembers for the player. */
export class MyWalletsController extends ChangeNotifier {
  status: LoadStatus = "init";
  wallets: readonly SavedPaymentWallet[] = [];
  /** Those on their way out. */
  deleted: ReadonlySet<number> = new Set();

  constructor(private readonly backend: Backend) {
    super();
  }

  start() {
    this.own(
      this.backend.answers.listen(({ rid }) => {
        if (rid !== "LOGOUT") return;
        // A late answer is none for the next player.
        this.own(() => undefined, "load");
        this.change("init", []);
      }),
    );
  }

  readonly load = () => {
    this.change("loading");
    this.own(
      this.backend.ask(request, (outcome) => this.onOutcome(outcome)),
      "load",
    );
  };

  deleteWallet(id: number) {
    if (this.deleted.has(id)) return;
    this.setDeleted(id, true);
    this.own(
      this.backend.ask(buildDeletePaymentWalletRequest(id), (outcome) => {
        this.setDeleted(id, false);
        if (outcome.status === "answered") {
          this.change(
            this.status,
            this.wallets.filter((wallet) => wallet.id !== id),
          );
        } else {
          showFailure(outcome);
          // It may be gone all the same.
          this.load();
        }
      }),
    );
  }

  private onOutcome(outcome: Outcome) {
    if (outcome.status !== "answered") return this.change("error");
    const { details } = outcome.answer.data;
    const found = Array.isArray(details) ? details.filter(isMap) : [];
    this.change("loaded", found.map(parseSavedPaymentWallet));
  }

  private setDeleted(id: number, isDeleted: boolean) {
    const others = [...this.deleted].filter((other) => other !== id);
    this.deleted = new Set(isDeleted ? [...others, id] : others);
    this.notify();
  }

  private change(status: LoadStatus, wallets = this.wallets) {
    this.status = status;
    this.wallets = wallets;
    this.notify();
  }
}
