import type { Backend } from "@/core/backend/Backend";
import { BackendResource } from "@/core/backend/BackendResource";
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import type { LoadStatus } from "@/core/backend/LoadStatus";
import type { Command } from "@/core/backend/protocol";

/**
 * The limits or exclusion schedules in force, as the backend has them; `undefined` until loaded, and
 * after a failed load: a stale limit would mislead. Forms then show an error with a retry: `PageContent`
 * with `isEmpty={value === undefined}`.
 */
export class InForceResource<Value> extends BackendResource<Value | undefined> {
  private isFormInUse = false;

  constructor(
    backend: Backend,
    request: Command | (() => Command),
    read: (answer: CustomCorvexAnswer) => Value,
  ) {
    super(backend, request, read, undefined);
  }

  /** Call it after each order. Hides the old value at once, since it may no longer be in force. */
  readonly renew = () => {
    this.clear();
    this.load();
  };

  /**
   * Call it while the player fills in a form that also sends values they haven't touched: another phone
   * may have changed these. If the load fails, the value stays, and the order can go out all the same.
   */
  readonly loadBehindForm = () => {
    this.isFormInUse = true;
    this.load();
  };

  protected override change(status: LoadStatus) {
    if (status === "error" && !this.isFormInUse) this.value = undefined;
    if (status === "loaded" || status === "init") this.isFormInUse = false;
    super.change(status);
  }
}
