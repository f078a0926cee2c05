import { reportError } from "@/core/diagnostics/reportError";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { combineDisposers } from "@/core/state/combineDisposers";
import type { Disposer } from "@/core/state/Disposer";
import { after } from "@/core/time/timers";
import { isJsonObject } from "../parsing/isJsonObject";
import { readJsonPath } from "../parsing/readJsonPath";
import type { Backend } from "./Backend";
import type { CustomCorvexAnswer } from "./CustomCorvexAnswer";
import type { LoadStatus } from "./LoadStatus";
import type { Command, Json, JsonObject } from "./protocol";
import { type RequestOutcome, shouldRetryOnReconnect } from "./sendRequest";
import { buildUnsubscribeRequest, isSubscriptionUpdate } from "./subscriptions";

/**
 * Holds the data: replaced by the first answer, updated by each push. Both methods throw if the data are
 * invalid.
 */
export interface SubscribedTree {
  replaceAll(tree: JsonObject): void;
  applyUpdate(delta: JsonObject): void;
}

/**
 * What to subscribe to. These functions run on each request, so they can depend on the time and the
 * player's choices.
 */
export interface SubscriptionOptions {
  /** A request that is sent first, if its answer decides what to subscribe to. */
  readonly lookup?: () => Command;
  /**
   * The subscription's request. `answer` is the lookup's; `undefined` if there is nothing to subscribe
   * to.
   */
  readonly request: (answer: JsonObject) => Command | undefined;
  /** Another request to subscribe to instead, if the first data aren't good enough. */
  readonly fallback?: (data: JsonObject) => Command | undefined;
}

/** In ms. Then the status is "error", but a later answer is still taken. */
const timeout = 15_000;

/** In ms, from a new request until the data that are shown count as stale. */
const staleDelay = 1000;

/**
 * A subscription to a tree of the backend's data, such as sports with their games. Survives lost
 * answers, reconnects and invalid pushes, each by subscribing again. The current data stay meanwhile.
 */
export class TreeSubscription extends ChangeNotifier {
  status: LoadStatus = "init";
  /** The data are known to be old, until new ones arrive. */
  isStale = false;
  private options: SubscriptionOptions | undefined;
  private isFallback = false;
  /** The `rid` of the latest request, and whether its first answer is still to come. */
  private rid = "";
  private isAwaited = false;
  /** The subscription's id, which is part of each push. */
  private subid: string | undefined;
  /**
   * `rid`s of requests that are no longer wanted. Their answers open subscriptions that must be closed
   * again.
   */
  private readonly abandoned = new Set<string>();
  /**
   * The `subid`s to unsubscribe from once no answer is awaited: some backends give equal requests the same
   * subscription, so the awaited one may be among them.
   */
  private readonly unwanted = new Set<string>();
  private stopAsking?: Disposer;
  private stopWaiting?: Disposer;
  /**
   * Not owned: a request still in flight when the page closes opens a subscription, and its answer is
   * needed to unsubscribe.
   */
  private stopListening?: Disposer;

  constructor(
    private readonly backend: Backend,
    private readonly tree: SubscribedTree,
  ) {
    super();
    this.own(() => this.close());
  }

  /**
   * Whether there is a subscription, so that pushes can arrive. The backend opens none for items that it
   * doesn't know, such as a removed selection.
   */
  get isFollowing(): boolean {
    return this.subid !== undefined;
  }

  /** Subscribes to other data, and drops the current ones. */
  open(options: (() => Command) | SubscriptionOptions) {
    this.end();
    this.options = typeof options === "function" ? { request: options } : options;
    this.tree.replaceAll({});
    this.isStale = false;
    this.ask();
  }

  /**
   * Subscribes again, after an error or because the options give another request by now. The current
   * data stay meanwhile.
   */
  refresh() {
    this.end();
    this.ask();
  }

  /** Refreshes in the background: the current subscription goes on until the new one has answered. */
  renew() {
    const { options } = this;
    if (this.status !== "loaded" || !this.isFollowing || !options || options.lookup) {
      return this.refresh();
    }
    const request = options.request({});
    if (!request) return;
    if (this.isAwaited) this.abandoned.add(this.rid);
    this.isFallback = false;
    this.send(request);
  }

  close() {
    this.end();
    this.options = undefined;
    this.stopListeningIfUnused();
  }

  private ask() {
    const { options } = this;
    if (!options) return;
    this.stopListening ??= this.backend.answers.addListener((answer) => this.onAnswer(answer));
    this.isFallback = false;
    this.wait();
    this.setStatus("loading");
    if (!options.lookup) return this.follow(options.request({}));
    const dispose = this.backend.request(options.lookup(), (outcome) => this.onLookupEnd(outcome));
    this.stopAsking = this.own(dispose);
  }

  private wait() {
    this.stopWaiting?.();
    this.stopWaiting = this.own(
      combineDisposers(
        after(staleDelay, () => this.age()),
        after(timeout, () => this.setStatus("error")),
      ),
    );
  }

  private age() {
    this.isStale = true;
    this.notify();
  }

  private onLookupEnd(outcome: RequestOutcome) {
    if (shouldRetryOnReconnect(outcome)) return;
    if (outcome.status === "answered") this.follow(this.options?.request(outcome.answer.data));
    else this.fail();
  }

  private follow(request: Command | undefined) {
    if (!request) return this.change(() => this.tree.replaceAll({}));
    this.wait();
    this.send(request);
  }

  private send(request: Command) {
    const name = request.rid ?? request.command.toUpperCase();
    const rid = this.backend.requestIds.take(name, () => this.forget(rid));
    this.rid = rid;
    this.isAwaited = true;
    const params = { ...request.params, subscribe: true };
    this.backend.send({ ...request, params, rid });
  }

  /**
   * Called when the session of a request has ended: no answer will come, and another request may get its
   * `rid`.
   */
  private forget(rid: string) {
    if (rid === this.rid) this.isAwaited = false;
    this.abandoned.delete(rid);
    this.stopListeningIfUnused();
  }

  /** Unsubscribes, or abandons the request in flight. */
  private end() {
    if (this.isAwaited) this.abandoned.add(this.rid);
    this.isAwaited = false;
    this.replaceSubscription(undefined);
    this.stopAsking?.();
    this.stopWaiting?.();
  }

  private replaceSubscription(subid: string | undefined) {
    if (this.subid) this.unwanted.add(this.subid);
    this.subid = subid;
    this.endUnwanted();
  }

  private endUnwanted() {
    if (this.isAwaited) return;
    for (const subid of this.unwanted) {
      if (subid !== this.subid) this.backend.send(buildUnsubscribeRequest(subid));
    }
    this.unwanted.clear();
  }

  /** After `close`, it only listens until the last abandoned request is answered. */
  private stopListeningIfUnused() {
    if (this.options || this.abandoned.size > 0) return;
    this.stopListening?.();
    this.stopListening = undefined;
  }

  private onAnswer(answer: CustomCorvexAnswer) {
    if (answer.rid === "RECONNECT") this.onReconnect();
    else if (this.isAwaited && answer.rid === this.rid) this.onFirstAnswer(answer);
    else if (this.abandoned.delete(answer.rid)) this.onAbandonedAnswer(answer);
    else if (isSubscriptionUpdate(this.subid, answer)) this.onPush(answer.data[this.subid]);
  }

  /**
   * A new session has no subscriptions. Requests made while disconnected may only be sent now, so
   * abandon them, and subscribe again.
   */
  private onReconnect() {
    this.end();
    this.ask();
    this.stopListeningIfUnused();
  }

  private onAbandonedAnswer(answer: CustomCorvexAnswer) {
    const subid = readJsonPath(answer, ["subid"], "text");
    if (subid) this.unwanted.add(subid);
    this.endUnwanted();
    this.stopListeningIfUnused();
  }

  private onFirstAnswer(answer: CustomCorvexAnswer) {
    this.isAwaited = false;
    // The request wasn't sent, as there was no session. The next session subscribes again; if none
    // opens, `timeout` ends the wait.
    if (answer.isFromClient && !answer.errorCode) return;
    // A failed background refresh: the current subscription goes on.
    if (answer.error) return this.isFollowing ? this.endUnwanted() : this.fail();
    this.replaceSubscription(readJsonPath(answer, ["subid"], "text"));
    const data = readJsonPath(answer, ["data"], "object") ?? {};
    const fallback = this.isFallback ? undefined : this.options?.fallback?.(data);
    if (!fallback) return this.change(() => this.tree.replaceAll(data));
    this.end();
    this.isFallback = true;
    this.follow(fallback);
  }

  private onPush(delta: Json | undefined) {
    this.change(() => this.tree.applyUpdate(isJsonObject(delta) ? delta : {}));
  }

  /** Invalid data cause a reload. If they're invalid again, that's an error. */
  private change(apply: () => void) {
    const wasLoaded = this.status === "loaded";
    try {
      apply();
    } catch (error) {
      reportError(error, `data of ${this.rid}`);
      if (wasLoaded) this.refresh();
      else this.fail();
      return;
    }
    this.stopWaiting?.();
    this.setStatus("loaded");
  }

  private fail() {
    this.end();
    this.setStatus("error");
  }

  private setStatus(status: LoadStatus) {
    this.status = status;
    if (status !== "loading") this.isStale = status === "error";
    this.notify();
  }
}
