import { reportError } from "@/core/diagnostics/reportError";
import type { Disposer } from "@/core/state/Disposer";
import { Resource } from "@/core/state/Resource";
import { asBoolean } from "../parsing/singleValues";
import type { Backend } from "./Backend";
import type { CustomCorvexAnswer } from "./CustomCorvexAnswer";
import type { Command } from "./protocol";
import { requestUntilAnswered } from "./requestUntilAnswered";
import type { RequestOutcome } from "./sendRequest";
import { onNewSession } from "./sessionEvents";
import type { AnswerSize } from "./uploadTime";

/**
 * Remote data from one request to the backend. Without a connection, the request is sent on reconnect;
 * if that takes longer than 15 s, the status is "error" meanwhile.
 */
export class BackendResource<Value> extends Resource<Value> {
  constructor(
    private readonly backend: Backend,
    /** A function if the request depends on the time, or on what the player has chosen. */
    private readonly request: Command | (() => Command),
    /** Throws if the answer is invalid. */
    private readonly read: (answer: CustomCorvexAnswer) => Value,
    nothing: Value,
    private readonly size?: AnswerSize,
  ) {
    super(nothing);
  }

  /**
   * Like `watch`, but also reloads on each new session. For data that guests see, too: without a login,
   * nothing else would reload them.
   */
  readonly keepCurrent = (): Disposer => {
    const stopWatching = this.watch();
    const stopListening = onNewSession(
      this.backend,
      () => this.status !== "loading" && this.load(),
    );
    return () => {
      stopWatching();
      stopListening();
    };
  };

  readonly load = () => {
    const begin = () => {
      this.change("loading");
      return typeof this.request === "function" ? this.request() : this.request;
    };
    const dispose = requestUntilAnswered(
      this.backend,
      begin,
      (outcome, { command }) => this.onOutcome(outcome, command),
      this.size,
    );
    this.own(dispose, "load");
  };

  private onOutcome(outcome: RequestOutcome, command: string) {
    // Some services behind the backend report errors in the data of a successful answer.
    if (outcome.status !== "answered" || asBoolean(outcome.answer.data.HasError)) {
      return this.change("error");
    }
    try {
      this.value = this.read(outcome.answer);
      this.change("loaded");
    } catch (error) {
      reportError(error, command);
      this.change("error");
    }
  }
}
