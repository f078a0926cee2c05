import type { Outcome } from "@/core/backend/askOver";
import type { Backend } from "@/core/backend/Backend";
import type { LoadStatus } from "@/core/backend/LoadStatus";
import type { Command, JsonMap } from "@/core/backend/protocol";
import { reportError } from "@/core/diagnostics/reportError";
import { showToast } from "@/core/feedback/showToast";
import { translate } from "@/core/localization/translate";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { End } from "@/core/state/End";

/** What the backend has noted of the player's money. It goes with the filter and with the login. */
export abstract class PlayerHistory<Entry, Filter> extends ChangeNotifier {
  status: LoadStatus = "init";
  entries: readonly Entry[] = [];
  /** None: the latest day. */
  filter?: Filter;
  private watchers = 0;

  constructor(protected readonly backend: Backend) {
    super();
  }

  start() {
    this.own(
      this.backend.answers.listen(({ rid, error }) => {
        if (rid === "LOGOUT") this.forgetPlayer();
        // Somebody else, or a connection that is back, while the page is still open.
        const isWaiting =
          this.watchers > 0 && this.status !== "loaded" && this.status !== "loading";
        if (rid === "GETUSERINFO" && !error && isWaiting) this.load();
      }),
    );
  }

  /** For as long as it is in sight. */
  watch(): End {
    this.watchers += 1;
    this.load();
    return () => {
      this.watchers -= 1;
    };
  }

  readonly load = () => {
    this.change("loading");
    this.own(
      this.backend.ask(this.buildRequest(this.filter), (outcome) => this.onOutcome(outcome)),
      "load",
    );
  };

  applyFilter(filter?: Filter) {
    this.filter = filter;
    // They would pass for what the player has asked for.
    this.clear();
    this.load();
  }

  protected abstract buildRequest(filter?: Filter): Command;

  /** Fails where the answer can't be read. */
  protected abstract read(data: JsonMap): readonly Entry[];

  protected clear() {
    this.entries = [];
  }

  protected forgetPlayer() {
    this.own(() => undefined, "load");
    this.filter = undefined;
    this.clear();
    this.change("init");
  }

  private onOutcome(outcome: Outcome) {
    if (outcome.status !== "answered") return this.fail();
    try {
      this.entries = this.read(outcome.answer.data);
      this.change("loaded");
    } catch (error) {
      reportError(error, this.constructor.name);
      this.fail();
    }
  }

  private fail() {
    this.change("error");
    // What is there stays, and would pass for current.
    if (this.entries.length === 0) return;
    showToast(translate("LOADING.ERROR_TEXT"), {
      type: "error",
      title: translate("WALLET.BALANCE_HISTORY.ERROR.TITLE"),
    });
  }

  private change(status: LoadStatus) {
    this.status = status;
    this.notify();
  }
}
