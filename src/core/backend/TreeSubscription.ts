import { reportError } from "@/core/diagnostics/reportError";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { End } from "@/core/state/End";
import { after } from "@/core/time/timers";
import type { Backend } from "./Backend";
import type { CustomCorvexAnswer } from "./CustomCorvexAnswer";
import { isMap } from "./isMap";
import type { LoadStatus } from "./LoadStatus";
import type { Command, JsonMap } from "./protocol";
import { readJsonPath } from "./readJsonPath";
import { buildUnsubscribeRequest, isSubscriptionUpdate } from "./subscriptions";

/** What the first answer fills and each push changes. It throws when they make no sense. */
export interface SubscribedTree {
  replaceAll(tree: JsonMap): void;
  applyUpdate(delta: JsonMap): void;
}

/** A first answer that takes longer never comes. */
const longestWait = 15_000;

/**
 * Data that are wanted, and kept current until they no longer are: through lost answers, breaks of
 * the connection and pushes that make no sense. They stay as they are while they are asked for anew.
 */
export class TreeSubscription extends ChangeNotifier {
  status: LoadStatus = "init";
  /** Under which its pushes come. */
  subid: string | undefined;
  private build: (() => Command) | undefined;
  /** The name of the latest request, and whether its first answer is still to come. */
  private rid = "";
  private isAwaited = false;
  /** Names of requests that nobody wants any more. Their answers come first, and must be ended. */
  private abandoned: string[] = [];
  /** Not owned: an answer on its way when the page is left opens a subscription all the same. */
  private stopListening?: End;
  private stopWaiting?: End;

  constructor(
    private readonly backend: Backend,
    private readonly tree: SubscribedTree,
  ) {
    super();
    this.own(() => this.close());
  }

  /**
   * Asks for other data than before, or for the first. The request's name is this one's alone. One
   * that depends on the time comes as a function: after a break it is built anew.
   */
  open(request: Command | (() => Command)) {
    this.stopListening ??= this.backend.answers.listen((answer) => this.onAnswer(answer));
    this.end();
    this.build = typeof request === "function" ? request : () => request;
    this.tree.replaceAll({});
    this.ask();
  }

  /** Asks again after an error. An answer to the request before, should it still come, will do. */
  retry() {
    this.isAwaited = false;
    this.end();
    this.ask();
  }

  close() {
    this.end();
    this.build = undefined;
    this.leave();
  }

  private ask() {
    const request = this.build?.();
    if (!request) return;
    this.rid = request.rid ?? "";
    this.isAwaited = true;
    this.stopWaiting = this.own(after(longestWait, () => this.setStatus("error")));
    this.setStatus("loading");
    this.backend.send({ ...request, params: { ...request.params, subscribe: true } });
  }

  /** Ends the subscription, or the wait for its first answer. */
  private end() {
    if (this.subid) this.backend.send(buildUnsubscribeRequest(this.subid));
    else if (this.isAwaited) this.abandoned.push(this.rid);
    this.subid = undefined;
    this.isAwaited = false;
    this.stopWaiting?.();
  }

  /** Closed, it listens only until the last abandoned answer is there. */
  private leave() {
    if (this.build || this.abandoned.length > 0) return;
    this.stopListening?.();
    this.stopListening = undefined;
  }

  private onAnswer(answer: CustomCorvexAnswer) {
    if (answer.rid === "RECONNECT") this.onReconnect();
    else if (this.abandoned.includes(answer.rid)) this.onAbandonedAnswer(answer);
    else if (answer.rid === this.rid) this.onFirstAnswer(answer);
    else if (isSubscriptionUpdate(this.subid, answer)) this.onPush(answer);
  }

  /** The backend has forgotten every subscription. */
  private onReconnect() {
    this.end();
    this.abandoned = [];
    this.ask();
    this.leave();
  }

  private onAbandonedAnswer(answer: CustomCorvexAnswer) {
    this.abandoned.splice(this.abandoned.indexOf(answer.rid), 1);
    this.refuse(answer);
    this.leave();
  }

  private refuse(answer: CustomCorvexAnswer) {
    const subid = readJsonPath(answer, ["subid"], "text");
    if (subid && subid !== this.subid) this.backend.send(buildUnsubscribeRequest(subid));
  }

  private onFirstAnswer(answer: CustomCorvexAnswer) {
    this.isAwaited = false;
    // After the wait was given up, or twice.
    if (this.status !== "loading") return this.refuse(answer);
    // Not sent for want of a session: the next one asks again, and if none comes the wait ends.
    if (answer.isFromClient && !answer.errorCode) return;
    this.stopWaiting?.();
    if (answer.error) {
      this.setStatus("error");
      return;
    }
    this.subid = readJsonPath(answer, ["subid"], "text");
    this.change(() => this.tree.replaceAll(readJsonPath(answer, ["data"], "map") ?? {}));
  }

  private onPush({ data }: CustomCorvexAnswer) {
    const delta = data[this.subid ?? ""];
    this.change(() => this.tree.applyUpdate(isMap(delta) ? delta : {}));
  }

  /** Data that make no sense are asked for anew; twice in a row is an error. */
  private change(apply: () => void) {
    const wasLoaded = this.status === "loaded";
    try {
      apply();
      this.setStatus("loaded");
    } catch (error) {
      reportError(error, `sport data of ${this.rid}`);
      if (wasLoaded) return this.retry();
      this.end();
      this.setStatus("error");
    }
  }

  private setStatus(status: LoadStatus) {
    this.status = status;
    this.notify();
  }
}
