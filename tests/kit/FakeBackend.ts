import { AnswerStream } from "@/core/backend/AnswerStream";
import type { Backend } from "@/core/backend/Backend";
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import type { Command, JsonObject } from "@/core/backend/protocol";
import { RequestIds } from "@/core/backend/RequestIds";
import { type BeforeSend, type OnOutcome, sendRequest } from "@/core/backend/sendRequest";
import { openHandles } from "./openHandles";

/** A backend in memory. It records the commands sent, and the test answers them. */
export class FakeBackend implements Backend {
  readonly answers = new AnswerStream();
  readonly requestIds = new RequestIds(this.answers);
  readonly sent: Command[] = [];

  constructor() {
    const own = this.answers.listenerCount;
    openHandles.watch("answer listener", () => {
      // Simulates a new session first: it removes the listeners that disposed subscriptions may keep for
      // their first answer, to unsubscribe then.
      this.reconnect();
      return this.answers.listenerCount - own;
    });
  }

  send(command: Command) {
    this.sent.push(command);
  }

  sendNow(command: Command, beforeSend: BeforeSend) {
    if (beforeSend()) this.send(command);
  }

  request(command: Command, onOutcome: OnOutcome) {
    return sendRequest(this, command, onOutcome);
  }

  /** The commands sent since the last call. */
  takeSent(): Command[] {
    return this.sent.splice(0);
  }

  /** Answers the request with this `rid`. */
  answer(rid: string, data: JsonObject = {}) {
    this.publish({ rid, data });
  }

  /** Refuses a request, as the backend would. */
  refuse(rid: string, errorCode = "1", errorText = "refused") {
    this.publish({ rid, error: true, errorCode, errorText });
  }

  /** Answers as the client itself does when a command couldn't be sent. */
  fail(rid: string) {
    this.publish({ rid, error: true, errorText: "not sent", isFromClient: true });
  }

  /** Pushes a delta to a subscription. */
  push(subscriptionId: string, delta: JsonObject) {
    this.publish({ rid: "0", data: { [subscriptionId]: delta } });
  }

  /** Simulates a lost connection and the reconnect. */
  reconnect() {
    this.requestIds.endSession();
    this.publish({ rid: "RECONNECT", isFromClient: true });
  }

  private publish(answer: Partial<CustomCorvexAnswer>) {
    const nothing = { rid: "0", data: {}, error: false, errorText: "", errorCode: "" };
    this.answers.emit({ ...nothing, errorAnalytics: "", ...answer });
  }
}
