import { AnswerStream } from "@/core/backend/AnswerStream";
import { DudInsightsController } from "@/features/sport/lists/DudInsightsController";

/** A controller whose hints are set by the test. */
export class FakeInsights extends DudInsightsController {
  constructor() {
    super({ answers: new AnswerStream(), send: () => undefined });
  }

  tell(...gameIds: readonly number[]) {
    this.availableIds = new Set(gameIds);
    this.notify();
  }
}
