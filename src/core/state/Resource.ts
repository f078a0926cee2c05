import type { LoadStatus } from "@/core/backend/LoadStatus";
import { ChangeNotifier } from "./ChangeNotifier";
import type { Disposer } from "./Disposer";

/**
 * Remote data with its status: `BackendResource` for the backend, `HttpResource` for the web. The value
 * stays while it reloads, and if that fails.
 */
export abstract class Resource<Value> extends ChangeNotifier {
  status: LoadStatus = "init";
  value: Value;
  private watchers = 0;

  constructor(private readonly nothing: Value) {
    super();
    this.value = nothing;
  }

  /** Loads, even if nothing watches it. */
  abstract readonly load: () => void;

  /** Loads now, and on each `refresh` until the returned disposer is called. */
  readonly watch = (): Disposer => {
    this.watchers += 1;
    this.load();
    return () => {
      this.watchers -= 1;
    };
  };

  get isWatched() {
    return this.watchers > 0;
  }

  /** Reloads what may have changed, but only while something watches it. */
  refresh() {
    if (this.isWatched) this.load();
  }

  /** For a change that came another way, such as a push. */
  replace(value: Value) {
    this.value = value;
    this.notify();
  }

  /** Drops a value that no longer applies: it was another player's, or answered another request. */
  clear() {
    this.cancelLoad();
    this.value = this.nothing;
    this.change("init");
  }

  /** Cancels the load in flight. Subclasses own it in the slot "load". */
  protected cancelLoad() {
    this.disposeOwned("load");
  }

  protected change(status: LoadStatus) {
    this.status = status;
    this.notify();
  }
}
