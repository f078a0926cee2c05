import type { Backend } from "@/core/backend/Backend";
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import type { JsonObject } from "@/core/backend/protocol";
import { buildUnsubscribeRequest, isSubscriptionUpdate } from "@/core/backend/subscriptions";
import { readJsonPath } from "@/core/parsing/readJsonPath";

/** Holds at most one subscription: a new one ends the one before, or every push would come twice. */
export class OneSubscription {
  private subid?: string;

  constructor(private readonly backend: Backend) {}

  /** Takes over the subscription that this answer has opened. */
  take(answer: CustomCorvexAnswer) {
    const subid = readJsonPath(answer, ["subid"], "text");
    // Some backends give equal requests the same subscription.
    if (!subid || subid === this.subid) return;
    this.end();
    this.subid = subid;
  }

  /** Returns a push's content; `undefined` if it belongs to another subscription. */
  readPush(answer: CustomCorvexAnswer): JsonObject | undefined {
    const { subid } = this;
    return isSubscriptionUpdate(subid, answer)
      ? readJsonPath(answer, [subid], "object")
      : undefined;
  }

  end() {
    if (this.subid) this.backend.send(buildUnsubscribeRequest(this.subid));
    this.subid = undefined;
  }
}
