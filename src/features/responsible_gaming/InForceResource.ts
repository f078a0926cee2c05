import type { Backend } from "@/core/backend/Backend";
import { BackendResource } from "@/core/backend/BackendResource";
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import type { Command } from "@/core/backend/protocol";

/**
 * What the backend says is in force; nothing until it has said so, and after a load that failed. A form
 * without it is an error with retry: `PageContent` with `isEmpty={value === undefined}`.
 */
export class InForceResource<Value> extends BackendResource<Value | undefined> {
  constructor(
    backend: Backend,
    request: Command | (() => Command),
    read: (answer: CustomCorvexAnswer) => Value,
  ) {
    super(backend, request, read, undefined);
  }

  /** After each order: what was in force may not be any more, so nothing is shown until it's known. */
  readonly renew = () => {
    this.clear();
    this.load();
  };

  protected override notify() {
    if (this.status === "error") this.value = undefined;
    super.notify();
  }
}
