import { AnswerStream } from "@/core/backend/AnswerStream";
import { DudInsightsController } from "@/features/sport/lists/DudInsightsController";

/** Knows the hints that the test tells it of. */
export class FakeInsights extends DudInsightsController {
  constructor() {
    super({ answers: new AnswerStream(), send: () => undefined });
  }

  tell(...gameIds: readonly number[]) {
    this.availableIds = new Set(gameIds);
    this.notify();
  }
}
