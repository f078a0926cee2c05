import type { Backend } from "@/core/backend/Backend";
import { KeptAnswer } from "@/core/backend/KeptAnswer";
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
  readonly rules: KeptAnswer<readonly SportBonusRule[]>;

  constructor(
    backend: Backend,
    private readonly session: Pick<UserSessionController, "follow">,
  ) {
    super();
    this.rules = new KeptAnswer<readonly SportBonusRule[]>(
      backend,
      rulesRequest,
      ({ data }) => parseSportBonusRules(data.details, "details"),
      [],
    );
    this.include(this.rules);
  }

  get sportBonusRules() {
    return this.rules.value;
  }

  start() {
    // Who has just logged in may have other rules than a guest.
    this.own(this.session.follow({ load: this.loadSportBonusRules }));
    if (this.rules.status === "init") this.loadSportBonusRules();
  }

  readonly loadSportBonusRules = () => this.rules.load();
}
