import { reportError } from "@/core/diagnostics/reportError";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { End } from "@/core/state/End";
import type { Backend } from "./Backend";
import type { CustomCorvexAnswer } from "./CustomCorvexAnswer";
import type { LoadStatus } from "./LoadStatus";
import type { Command } from "./protocol";

/** What the backend says to one question. It stays while it's asked for anew. */
export class KeptAnswer<Value> extends ChangeNotifier {
  status: LoadStatus = "init";
  value: Value;
  private watchers = 0;

  constructor(
    private readonly backend: Backend,
    /** A function where the question follows the clock, or what the player has chosen. */
    private readonly request: Command | (() => Command),
    /** Throws where the answer makes no sense. */
    private readonly read: (answer: CustomCorvexAnswer) => Value,
    private readonly nothing: Value,
  ) {
    super();
    this.value = nothing;
  }

  /** Keeps it current until the returned end. */
  readonly watch = (): End => {
    this.watchers += 1;
    this.load();
    return () => {
      this.watchers -= 1;
    };
  };

  readonly load = () => {
    const request = typeof this.request === "function" ? this.request() : this.request;
    this.change("loading");
    this.own(
      this.backend.ask(request, (outcome) => {
        if (outcome.status === "lost") this.awaitLine();
        // The ecosystem behind the backend has a way of its own to say no.
        if (outcome.status !== "answered" || outcome.answer.data.HasError === true) {
          return this.change("error");
        }
        try {
          this.value = this.read(outcome.answer);
          this.change("loaded");
        } catch (error) {
          reportError(error, request.command);
          this.change("error");
        }
      }),
      "load",
    );
  };

  /** Something may have changed. Nobody asks for what nobody looks at. */
  refresh() {
    if (this.watchers > 0) this.load();
  }

  /** A part of it has come by another road. */
  replace(value: Value) {
    this.value = value;
    this.notify();
  }

  /** It was another player's. */
  clear() {
    this.own(() => undefined, "load");
    this.value = this.nothing;
    this.change("init");
  }

  /** What a break has cost is asked for again as soon as it's over. */
  private awaitLine() {
    this.own(
      this.backend.answers.listen(({ rid }) => rid === "RECONNECT" && this.load()),
      "load",
    );
  }

  private change(status: LoadStatus) {
    this.status = status;
    this.notify();
  }
}
