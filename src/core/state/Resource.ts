import type { LoadStatus } from "@/core/backend/LoadStatus";
import { ChangeNotifier } from "./ChangeNotifier";
import type { Disposer } from "./Disposer";

/**
 * What somebody else knows, and the app keeps: see `BackendResource` for the backend, `HttpResource` for the
 * web. It stays while it's asked for anew, and if that fails.
 */
export abstract class Resource<Value> extends ChangeNotifier {
  status: LoadStatus = "init";
  value: Value;
  private watchers = 0;

  constructor(private readonly nothing: Value) {
    super();
    this.value = nothing;
  }

  /** Asks anew, whoever looks. */
  abstract readonly load: () => void;

  /** Asks, and keeps it current until the returned end. */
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

  /** Something may have changed. Nobody asks for what nobody looks at. */
  refresh() {
    if (this.isWatched) this.load();
  }

  /** A part of it has come by another road. */
  replace(value: Value) {
    this.value = value;
    this.notify();
  }

  /** It was another player's, or an answer to another question. */
  clear() {
    this.cancelLoad();
    this.value = this.nothing;
    this.change("init");
  }

  /** Ends the question that is under way: each owns the slot "load". */
  protected cancelLoad() {
    this.disposeOwned("load");
  }

  protected change(status: LoadStatus) {
    this.status = status;
    this.notify();
  }
}
