import type { Backend } from "@/core/backend/Backend";
import { BackendResource } from "@/core/backend/BackendResource";
import type { Command, JsonObject } from "@/core/backend/protocol";
import { showToast } from "@/core/feedback/showToast";
import { translate } from "@/core/localization/translate";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { Disposer } from "@/core/state/Disposer";
import type { PaymentSession } from "../payments/PlayerPayments";
import { refreshWithBalance } from "../payments/refreshWithBalance";

/** A history of the player's money. Cleared when the filter changes, and on logout. */
export abstract class PlayerHistory<Entry, Filter> extends ChangeNotifier {
  /** `undefined`: the latest day. */
  filter?: Filter;
  private readonly list: BackendResource<readonly Entry[]>;

  constructor(
    backend: Backend,
    private readonly session: PaymentSession,
  ) {
    super();
    const build = () => this.buildRequest(this.filter);
    this.list = new BackendResource<readonly Entry[]>(
      backend,
      build,
      ({ data }) => this.read(data),
      [],
    );
    this.own(() => this.list.dispose());
    this.own(this.list.addListener(() => this.onList()));
  }

  get status() {
    return this.list.status;
  }

  get entries() {
    return this.list.value;
  }

  start() {
    this.own(
      this.session.follow({ onProfile: () => this.resume(), onLogout: () => this.forget() }),
    );
    this.own(refreshWithBalance(this.session, this.list));
  }

  /** Loads the history, and keeps it current until disposed. */
  watch(): Disposer {
    return this.list.watch();
  }

  readonly load = () => this.list.load();

  applyFilter(filter?: Filter) {
    this.filter = filter;
    // Entries of the former filter would pass for results of the new one.
    this.clear();
    this.load();
  }

  protected abstract buildRequest(filter?: Filter): Command;

  /** Throws if the answer is invalid. */
  protected abstract read(data: JsonObject): readonly Entry[];

  protected clear() {
    this.list.clear();
  }

  /** Called after a login or a reconnect. Loads what the open page is still missing. */
  protected resume() {
    refreshMissing(this.list);
  }

  protected forget() {
    this.filter = undefined;
    this.clear();
  }

  private onList() {
    this.notify();
    // The old entries stay, so without a message they would pass for current.
    if (this.status !== "error" || this.entries.length === 0) return;
    showToast(translate("LOADING.ERROR_TEXT"), {
      type: "error",
      title: translate("WALLET.BALANCE_HISTORY.ERROR.TITLE"),
    });
  }
}

/** Loads a resource in use, unless it's already loaded or loading. */
export function refreshMissing<Value>(answer: BackendResource<Value>) {
  if (answer.status !== "loaded" && answer.status !== "loading") answer.refresh();
}
