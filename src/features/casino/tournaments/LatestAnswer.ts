import type { Backend } from "@/core/backend/Backend";
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import type { LoadStatus } from "@/core/backend/LoadStatus";
import type { Command } from "@/core/backend/protocol";
import { requestUntilAnswered } from "@/core/backend/requestUntilAnswered";
import { tryToRead } from "@/core/parsing/readLenient";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";

/** The backend's last answer, parsed. It stays while it's reloaded, and if that fails. */
export class LatestAnswer<Value> extends ChangeNotifier {
  value?: Value;
  status: LoadStatus = "init";

  /** `read` throws on a malformed answer, and returns `undefined` to keep the former value. */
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
