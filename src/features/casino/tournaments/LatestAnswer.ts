import type { Backend } from "@/core/backend/Backend";
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import type { LoadStatus } from "@/core/backend/LoadStatus";
import type { Command } from "@/core/backend/protocol";
import { requestUntilAnswered } from "@/core/backend/requestUntilAnswered";
import { tryToRead } from "@/core/parsing/readLenient";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";

/** What the backend said last. It stays while it is asked for anew, and if that fails. */
export class LatestAnswer<Value> extends ChangeNotifier {
  value?: Value;
  status: LoadStatus = "init";

  /** `read` fails on what makes no sense, and returns nothing where there is no news. */
  constructor(
    private readonly backend: Backend,
    private readonly read: (answer: CustomCorvexAnswer) => Value | undefined,
  ) {
    super();
  }

  request(command: Command) {
    const begin = () => {
      this.setStatus("loading");
      return command;
    };
    const dispose = requestUntilAnswered(this.backend, begin, (outcome) => {
      const news =
        outcome.status === "answered"
          ? tryToRead(() => ({ value: this.read(outcome.answer) }), command.command)
          : undefined;
      this.value = news?.value ?? this.value;
      this.setStatus(news ? "loaded" : "error");
    });
    this.own(dispose, "request");
  }

  private setStatus(status: LoadStatus) {
    this.status = status;
    this.notify();
  }
}
