import type { Backend } from "@/core/backend/Backend";
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { isMap } from "@/core/backend/isMap";
import type { Command } from "@/core/backend/protocol";
import { readJsonPath } from "@/core/backend/readJsonPath";
import { buildUnsubscribeRequest, isSubscriptionUpdate } from "@/core/backend/subscriptions";
import { reportError } from "@/core/diagnostics/reportError";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { End } from "@/core/state/End";
import { after } from "@/core/time/timers";
import type { GameModel } from "./GameModel";
import type { LoadStatus } from "./LoadStatus";
import { SportTreeStore } from "./SportTreeStore";

/** A first answer that takes longer never comes. */
const longestWait = 15_000;

/**
 * Sport data that is wanted, and kept current until it no longer is: through lost answers, breaks of
 * the connection and pushes that make no sense. Games stay as they are while they are asked for anew.
 */
export class SportSubscription extends ChangeNotifier {
  status: LoadStatus = "init";
  private readonly store = new SportTreeStore();
  private request: Command | undefined;
  private subid: string | undefined;
  /** Names of requests that nobody wants any more. Their answers come first, and must be ended. */
  private abandoned: (string | undefined)[] = [];
  private stopWaiting?: End;

  constructor(private readonly backend: Backend) {
    super();
    this.own(() => this.close());
  }

  get games(): readonly GameModel[] {
    return this.store.games;
  }

  /** Asks for other data than before, or for the first. The request's name is this one's alone. */
  open(request: Command) {
    this.own(
      this.backend.answers.listen((answer) => this.onAnswer(answer)),
      "answers",
    );
    this.end();
    this.request = request;
    this.store.replaceAll({});
    this.ask();
  }

  /** Asks again after an error. */
  retry() {
    this.end();
    this.ask();
  }

  close() {
    this.end();
    this.request = undefined;
  }

  find(gameId: number): GameModel | undefined {
    return this.store.find(gameId);
  }

  private ask() {
    const { request } = this;
    if (!request) return;
    this.stopWaiting = this.own(after(longestWait, () => this.fail()));
    this.setStatus("loading");
    this.backend.send({ ...request, params: { ...request.params, subscribe: true } });
  }

  /** Ends the subscription, or the wait for its first answer. */
  private end() {
    if (this.subid) this.backend.send(buildUnsubscribeRequest(this.subid));
    else if (this.status === "loading") this.abandoned.push(this.request?.rid);
    this.subid = undefined;
    this.stopWaiting?.();
  }

  private fail() {
    this.setStatus("error");
    this.end();
  }

  private onAnswer(answer: CustomCorvexAnswer) {
    if (answer.rid === "RECONNECT") this.onReconnect();
    else if (this.abandoned.includes(answer.rid)) this.onAbandonedAnswer(answer);
    else if (answer.rid === this.request?.rid) this.onFirstAnswer(answer);
    else if (isSubscriptionUpdate(this.subid, answer)) this.onPush(answer);
  }

  /** The backend has forgotten every subscription. */
  private onReconnect() {
    if (!this.request) return;
    this.end();
    this.abandoned = [];
    this.ask();
  }

  private onAbandonedAnswer(answer: CustomCorvexAnswer) {
    this.abandoned.splice(this.abandoned.indexOf(answer.rid), 1);
    this.refuse(answer);
  }

  private refuse(answer: CustomCorvexAnswer) {
    const subid = readJsonPath(answer, ["subid"], "text");
    if (subid && subid !== this.subid) this.backend.send(buildUnsubscribeRequest(subid));
  }

  private onFirstAnswer(answer: CustomCorvexAnswer) {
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
    this.change(() => this.store.replaceAll(readJsonPath(answer, ["data"], "map") ?? {}));
  }

  private onPush({ data }: CustomCorvexAnswer) {
    const delta = data[this.subid ?? ""];
    this.change(() => this.store.applyUpdate(isMap(delta) ? delta : {}));
  }

  /** Data that make no sense are asked for anew; twice in a row is an error. */
  private change(apply: () => void) {
    const wasLoaded = this.status === "loaded";
    try {
      apply();
      this.setStatus("loaded");
    } catch (error) {
      reportError(error, `sport data of ${this.request?.rid}`);
      if (wasLoaded) this.retry();
      else this.fail();
    }
  }

  private setStatus(status: LoadStatus) {
    this.status = status;
    this.notify();
  }
}
