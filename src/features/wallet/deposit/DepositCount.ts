import type { Backend } from "@/core/backend/Backend";
import { isJsonObject } from "@/core/parsing/isJsonObject";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { after } from "@/core/time/timers";

const request = {
  command: "get_client_pre_calculation",
  params: {},
  rid: "GET_CLIENT_PRE_CALCULATION",
};

const firstPause = 3000;
const maxPause = 60_000;

/** How many deposits the player has made. The payment methods are only requested once it has loaded. */
export class DepositCount extends ChangeNotifier {
  /** As the backend sends it; `undefined` if it doesn't. */
  text?: string;
  hasFailed = false;

  constructor(private readonly backend: Backend) {
    super();
  }

  /** Retries until there's an answer, with exponential backoff. */
  load(onAnswer: () => void) {
    this.hasFailed = false;
    this.ask(onAnswer, firstPause);
    this.notify();
  }

  stop() {
    this.disposeOwned("load");
    this.hasFailed = false;
  }

  private ask(onAnswer: () => void, pause: number) {
    const dispose = this.backend.request(request, (outcome) => {
      this.hasFailed = outcome.status !== "answered";
      if (outcome.status === "answered") {
        const { details } = outcome.answer.data;
        const count = isJsonObject(details) ? details.DepositCount : undefined;
        this.text = count === undefined || count === null ? undefined : String(count);
        onAnswer();
      } else {
        this.own(
          after(pause, () => this.ask(onAnswer, Math.min(pause * 2, maxPause))),
          "load",
        );
      }
      this.notify();
    });
    this.own(dispose, "load");
  }
}
