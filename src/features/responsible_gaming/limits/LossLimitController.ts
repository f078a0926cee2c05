/*
 * Loads a player's sport loss limits for the day, the week and the month, and sends new ones.
 * `OwnLimits` does the loading, the sending and the following of the session; the code here adds
 * the commands, the params and the titles for the outcome. The limits follow the session only
 * after `start`.
 */
import type { Backend } from "@/core/backend/Backend";
import { ExplicitNull } from "@/core/backend/ExplicitNull";
import type { Command } from "@/core/backend/protocol";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { UserSessionController } from "@/features/auth/UserSessionController";
import { type DepositLimits, readLimitsAnswer } from "./DepositLimits";
import { isSinglePeriodMode, type PeriodTexts } from "./limitRules";
import { OwnLimits } from "./OwnLimits";
import { tellLimitOutcome } from "./tellLimitOutcome";

const limitsRequest: Command = {
  command: "get_sport_loss_limit",
  rid: "GET_CLIENT_SPORT_LOSS_LIMIT",
};

const titles = {
  inForce: "USER.USER_PAGE.LOSS_LIMITS.SUCCESS_DIALOG.TITLE",
  refused: "USER.USER_PAGE.DEPOSIT_LIMITS.ERROR.TITLE",
};

/** The player's own limits on losses from sport. */
export class LossLimitController extends ChangeNotifier {
  readonly limits: OwnLimits<DepositLimits>;

  constructor(
    backend: Backend,
    private readonly session: Pick<UserSessionController, "follow">,
  ) {
    super();
    this.limits = new OwnLimits(backend, limitsRequest, readLimitsAnswer);
    this.include(this.limits);
  }

  start() {
    this.limits.follow(this.session);
  }

  setLossLimits({ daily, weekly, monthly }: PeriodTexts) {
    // A period without a limit is still sent, as an explicit null in the single-period mode and as
    // an empty string otherwise. Outside that mode, "50" for the day alone gives "50", "" and "".
    const none = isSinglePeriodMode() ? ExplicitNull : "";
    const params = {
      daily_loss: daily || none,
      weekly_loss: weekly || none,
      monthly_loss: monthly || none,
    };
    const command = "set_sport_loss_limit";
    this.limits.set({ command, params, rid: "SET_CLIENT_SPORT_LOSS_LIMIT" }, (answer) =>
      tellLimitOutcome(answer, titles),
    );
  }
}
