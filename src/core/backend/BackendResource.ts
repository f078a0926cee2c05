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
 * What the backend says to one question. Without a connection it is "loading", and asked for again as
 * soon as there is one.
 */
export class BackendResource<Value> extends Resource<Value> {
  constructor(
    private readonly backend: Backend,
    /** A function where the question follows the clock, or what the player has chosen. */
    private readonly request: Command | (() => Command),
    /** Throws where the answer makes no sense. */
    private readonly read: (answer: CustomCorvexAnswer) => Value,
    nothing: Value,
    private readonly size?: AnswerSize,
  ) {
    super(nothing);
  }

  /** `watch` for what guests see, too: there is no login to wait for, so each new session is asked. */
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
    // The ecosystem behind the backend has a way of its own to say no.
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
