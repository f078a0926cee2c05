import type { Backend } from "@/core/backend/Backend";
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import type { JsonObject } from "@/core/backend/protocol";
import { buildUnsubscribeRequest, isSubscriptionUpdate } from "@/core/backend/subscriptions";
import { readJsonPath } from "@/core/parsing/readJsonPath";

/** A place for one subscription: the next one ends that before it, or everything would come twice. */
export class OneSubscription {
  private subid?: string;

  constructor(private readonly backend: Backend) {}

  /** Takes the subscription that an answer has opened. */
  take(answer: CustomCorvexAnswer) {
    const subid = readJsonPath(answer, ["subid"], "text");
    if (!subid) return;
    this.end();
    this.subid = subid;
  }

  /** What a push brings, if it is one of this subscription. */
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
