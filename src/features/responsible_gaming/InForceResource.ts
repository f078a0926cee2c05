import type { Backend } from "@/core/backend/Backend";
import { BackendResource } from "@/core/backend/BackendResource";
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import type { Command } from "@/core/backend/protocol";

/**
 * The limits or exclusion schedules in force, as the backend has them; `undefined` until loaded, and
 * after a failed load: a stale limit would mislead. Forms then show an error with a retry: `PageContent`
 * with `isEmpty={value === undefined}`.
 */
export class InForceResource<Value> extends BackendResource<Value | undefined> {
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

  protected override notify() {
    if (this.status === "error") this.value = undefined;
    super.notify();
  }
}
