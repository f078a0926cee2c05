/*
 * Holds the player's bonus journeys and ties them to the session. The constructor only wires the
 * resource up; `start` has to be called before profile and logout events reach it.
 */
import type { Backend } from "@/core/backend/Backend";
import { BackendResource } from "@/core/backend/BackendResource";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { UserSessionController } from "@/features/auth/UserSessionController";
import { type BonusJourney, parseBonusJourneys } from "./BonusJourney";

const request = { command: "get_customer_journeys", rid: "GET_BONUS_JOURNEYS" };

/** The player's bonus journeys: tasks that earn a bonus, and which of them are done. */
export class BonusJourneyController extends ChangeNotifier {
  readonly journeys: BackendResource<readonly BonusJourney[]>;

  constructor(
    backend: Backend,
    private readonly session: Pick<UserSessionController, "follow">,
  ) {
    super();
    // Starts with an empty list, so the page can read its length before anything has loaded.
    this.journeys = new BackendResource(backend, request, parseBonusJourneys, []);
    this.include(this.journeys);
  }

  start() {
    const { journeys } = this;
    this.own(
      this.session.follow({
        onProfile: () => journeys.refresh(),
        // Without this, one player's journeys would still be there after logout.
        onLogout: () => journeys.clear(),
      }),
    );
  }
}
