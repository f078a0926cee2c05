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

/** What the first answer fills and each push changes. It throws when they make no sense. */
export interface SubscribedTree {
  replaceAll(tree: JsonObject): void;
  applyUpdate(delta: JsonObject): void;
}

/** What to ask for. It's made anew each time, so that it follows the clock and the player's choices. */
export interface SubscriptionOptions {
  /** Comes first where only its answer tells what to follow. */
  readonly lookup?: () => Command;
  /** What to follow, if the answer to the question names anything. */
  readonly request: (answer: JsonObject) => Command | undefined;
  /** What to follow instead, if the first data won't do. */
  readonly fallback?: (data: JsonObject) => Command | undefined;
}

/** What takes longer counts as an error. If it comes all the same, it will do. */
const timeout = 15_000;

/** For so long, what is there counts as current while it's asked for anew. */
const staleDelay = 1000;

/**
 * Data that are wanted, and kept current until they no longer are: through lost answers, breaks of
 * the connection and pushes that make no sense. They stay as they are while they are asked for anew.
 */
export class TreeSubscription extends ChangeNotifier {
  status: LoadStatus = "init";
  /** What is there is known to be old, until something new comes. */
  isStale = false;
  private options: SubscriptionOptions | undefined;
  private isFallback = false;
  /** The name of the latest request, and whether its first answer is still to come. */
  private rid = "";
  private isAwaited = false;
  /** Under which pushes come. */
  private subid: string | undefined;
  /** Names of requests that nobody wants any more. What their answers open must be ended. */
  private readonly abandoned = new Set<string>();
  private stopAsking?: Disposer;
  private stopWaiting?: Disposer;
  /** Not owned: an answer on its way when the page is left opens a subscription all the same. */
  private stopListening?: Disposer;

  constructor(
    private readonly backend: Backend,
    private readonly tree: SubscribedTree,
  ) {
    super();
    this.own(() => this.close());
  }

  /** Whether news can come. The backend follows nothing that it doesn't know. */
  get isFollowing(): boolean {
    return this.subid !== undefined;
  }

  /** Asks for other data than before, or for the first. */
  open(options: (() => Command) | SubscriptionOptions) {
    this.end();
    this.options = typeof options === "function" ? { request: options } : options;
    this.tree.replaceAll({});
    this.isStale = false;
    this.ask();
  }

  /** Asks again, after an error or because the wish has changed. What is there stays meanwhile. */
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

  /** Its session is over: no answer comes, and its name may soon be another request's. */
  private forget(rid: string) {
    if (rid === this.rid) this.isAwaited = false;
    this.abandoned.delete(rid);
    this.stopListeningIfUnused();
  }

  /** Ends the subscription, or the wait for it. */
  private end() {
    if (this.isAwaited) this.abandoned.add(this.rid);
    this.unsubscribe();
    this.isAwaited = false;
    this.stopAsking?.();
    this.stopWaiting?.();
  }

  private unsubscribe() {
    if (this.subid) this.backend.send(buildUnsubscribeRequest(this.subid));
    this.subid = undefined;
  }

  /** Closed, it listens only until the last abandoned answer is there. */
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
   * The backend has forgotten every subscription. What was asked for during the break may only leave
   * now: like any other request before the last one, it is abandoned.
   */
  private onReconnect() {
    this.end();
    this.ask();
    this.stopListeningIfUnused();
  }

  private onAbandonedAnswer(answer: CustomCorvexAnswer) {
    const subid = readJsonPath(answer, ["subid"], "text");
    if (subid) this.backend.send(buildUnsubscribeRequest(subid));
    this.stopListeningIfUnused();
  }

  private onFirstAnswer(answer: CustomCorvexAnswer) {
    this.isAwaited = false;
    // Not sent for want of a session: the next one asks again, and if none comes the wait ends.
    if (answer.isFromClient && !answer.errorCode) return;
    // A failed background refresh: the current subscription goes on.
    if (answer.error) return this.isFollowing ? undefined : this.fail();
    this.unsubscribe();
    this.subid = readJsonPath(answer, ["subid"], "text");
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

  /** Data that make no sense are asked for anew; twice in a row is an error. */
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
