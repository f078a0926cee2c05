import type { Backend } from "@/core/backend/Backend";
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { isMap } from "@/core/backend/isMap";
import type { LoadStatus } from "@/core/backend/LoadStatus";
import type { Command } from "@/core/backend/protocol";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { End } from "@/core/state/End";
import { after } from "@/core/time/timers";

const longestWait = 15_000;

/**
 * Asks which games there are, without following them. Of several questions only the last one counts;
 * a break of the connection asks it again.
 */
export class GameIdsQuery extends ChangeNotifier {
  status: LoadStatus = "init";
  ids: readonly number[] = [];
  private build: (() => Command) | undefined;
  private rid: string | undefined;
  /** Answers on their way: they come in order, and all but the last are out of date. */
  private awaited = 0;
  private stopWaiting?: End;

  constructor(private readonly backend: Backend) {
    super();
  }

  open(build: () => Command) {
    this.own(
      this.backend.answers.listen((answer) => this.onAnswer(answer)),
      "answers",
    );
    this.build = build;
    this.ask();
  }

  close() {
    this.build = undefined;
    this.stopWaiting?.();
    this.status = "init";
  }

  private ask() {
    if (!this.build) return;
    const request = this.build();
    this.rid = request.rid;
    this.awaited += 1;
    this.stopWaiting = this.own(
      after(longestWait, () => this.giveUp()),
      "wait",
    );
    this.setStatus("loading");
    this.backend.send(request);
  }

  private giveUp() {
    this.awaited = 0;
    this.setStatus("error");
  }

  private onAnswer(answer: CustomCorvexAnswer) {
    if (answer.rid === "RECONNECT") {
      this.awaited = 0;
      this.ask();
      return;
    }
    if (answer.rid !== this.rid) return;
    this.awaited = Math.max(0, this.awaited - 1);
    // Not sent for want of a session: the next one asks again, and if none comes the wait ends.
    if (answer.isFromClient && !answer.errorCode) return;
    if (this.awaited > 0 || !this.build) return;
    this.stopWaiting?.();
    const { game } = answer.data;
    this.ids = isMap(game) ? Object.keys(game).map(Number) : [];
    this.setStatus(answer.error ? "error" : "loaded");
  }

  private setStatus(status: LoadStatus) {
    this.status = status;
    this.notify();
  }
}
