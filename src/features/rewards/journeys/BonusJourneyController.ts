import type { Backend } from "@/core/backend/Backend";
import { KeptAnswer } from "@/core/backend/KeptAnswer";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { UserSessionController } from "@/features/auth/UserSessionController";
import { type BonusJourney, parseBonusJourneys } from "./BonusJourney";

const request = { command: "get_customer_journeys", rid: "GET_BONUS_JOURNEYS" };

/** The journeys of the player, and how far they have come. */
export class BonusJourneyController extends ChangeNotifier {
  readonly journeys: KeptAnswer<readonly BonusJourney[]>;

  constructor(
    backend: Backend,
    private readonly session: Pick<UserSessionController, "follow">,
  ) {
    super();
    this.journeys = new KeptAnswer(backend, request, parseBonusJourneys, []);
    this.include(this.journeys);
  }

  start() {
    const { journeys } = this;
    this.own(
      this.session.follow({ load: () => journeys.refresh(), forget: () => journeys.clear() }),
    );
  }
}
