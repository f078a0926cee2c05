import type { Backend } from "@/core/backend/Backend";
import type { LoadStatus } from "@/core/backend/LoadStatus";
import { TreeSubscription } from "@/core/backend/TreeSubscription";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { UserSessionController } from "@/features/auth/UserSessionController";
import { parseSportBonusRules, type SportBonusRule } from "./SportBonusRule";

const rulesRequest = {
  command: "get_sport_bonus_rules",
  params: {},
  rid: "GET_SPORT_BONUS_RULES",
};

/** What the partner gives players on top of their bets. */
export class BonusesController extends ChangeNotifier {
  /** Those of the last answer, while they are asked for anew. */
  sportBonusRules: readonly SportBonusRule[] = [];
  private readonly rules: TreeSubscription;

  constructor(
    backend: Backend,
    private readonly session: Pick<UserSessionController, "profileLoads">,
  ) {
    super();
    this.rules = new TreeSubscription(backend, { replaceAll() {}, applyUpdate() {} });
    this.own(() => this.rules.dispose());
  }

  get rulesStatus(): LoadStatus {
    return this.rules.status;
  }

  start() {
    this.own(this.rules.addListener(() => this.notify()));
    // Who has just logged in may have other rules than a guest.
    this.own(this.session.profileLoads.listen(() => this.loadSportBonusRules()));
    this.rules.open({
      question: () => rulesRequest,
      // Nothing tells of changes: the rules hold until they are asked for anew.
      request: ({ details }) => {
        this.sportBonusRules = parseSportBonusRules(details, "details");
        return undefined;
      },
    });
  }

  loadSportBonusRules() {
    this.rules.refresh();
  }
}
