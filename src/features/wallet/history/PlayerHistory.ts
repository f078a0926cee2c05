import type { Backend } from "@/core/backend/Backend";
import { BackendResource } from "@/core/backend/BackendResource";
import type { Command, JsonObject } from "@/core/backend/protocol";
import { showToast } from "@/core/feedback/showToast";
import { translate } from "@/core/localization/translate";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { Disposer } from "@/core/state/Disposer";
import type { UserSessionController } from "@/features/auth/UserSessionController";

/** What the backend has noted of the player's money. It goes with the filter and with the login. */
export abstract class PlayerHistory<Entry, Filter> extends ChangeNotifier {
  /** None: the latest day. */
  filter?: Filter;
  private readonly list: BackendResource<readonly Entry[]>;

  constructor(
    backend: Backend,
    private readonly session: Pick<UserSessionController, "follow">,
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
  }

  /** For as long as it is in sight. */
  watch(): Disposer {
    return this.list.watch();
  }

  readonly load = () => this.list.load();

  applyFilter(filter?: Filter) {
    this.filter = filter;
    // They would pass for what the player has asked for.
    this.clear();
    this.load();
  }

  protected abstract buildRequest(filter?: Filter): Command;

  /** Fails where the answer can't be read. */
  protected abstract read(data: JsonObject): readonly Entry[];

  protected clear() {
    this.list.clear();
  }

  /** Somebody else, or a connection that is back, while the page is still open. */
  protected resume() {
    refreshMissing(this.list);
  }

  protected forget() {
    this.filter = undefined;
    this.clear();
  }

  private onList() {
    this.notify();
    // What is there stays, and would pass for current.
    if (this.status !== "error" || this.entries.length === 0) return;
    showToast(translate("LOADING.ERROR_TEXT"), {
      type: "error",
      title: translate("WALLET.BALANCE_HISTORY.ERROR.TITLE"),
    });
  }
}

/** Asks for what somebody wants to see and that isn't there. */
export function refreshMissing<Value>(answer: BackendResource<Value>) {
  if (answer.status !== "loaded" && answer.status !== "loading") answer.refresh();
}
