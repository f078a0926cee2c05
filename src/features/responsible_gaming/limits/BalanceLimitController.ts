/*
 * Reads and changes one balance limit that the backend keeps for the player, and reports the
 * outcome of each change in an alert. Loading and saving both go through a single `OwnLimits`,
 * which follows the session once `start` is called. Two ways of setting the limit send the same
 * command, so either one overwrites what the other has set; they differ in request id and in the
 * texts shown.
 */
import type { Decimal } from "decimal.js";
import type { Backend } from "@/core/backend/Backend";
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import type { Command } from "@/core/backend/protocol";
import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import { readJsonPath } from "@/core/parsing/readJsonPath";
import { decimal } from "@/core/parsing/schemas";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { UserSessionController } from "@/features/auth/UserSessionController";
import type { DepositLimits } from "./DepositLimits";
import { OwnLimits } from "./OwnLimits";
import { tellLimitOutcome } from "./tellLimitOutcome";

const limitRequest: Command = {
  command: "get_client_balance_limit",
  params: {},
  rid: "USER_GET_BALANCE_LIMIT",
};

const buildSetBalanceLimitRequest = (limit: Decimal, rid: string): Command => ({
  command: "set_balance_limit",
  params: { limit: limit.toNumber() },
  rid,
});

const withdrawalTitles = {
  inForce: "USER.USER_PAGE.WITHDRAWAL_LIMITS.SUCCESS_DIALOG.TITLE",
  refused: "USER.USER_PAGE.DEPOSIT_LIMITS.TAB.WITHDRAWAL.ERROR.TITLE",
};

/** 0 is no limit. */
function readLimit(answer: CustomCorvexAnswer): DepositLimits {
  // The schema has no `optional` around it, unlike those for deposit limits. The amount goes into
  // `single` because it belongs to no period: 250 becomes `{ single: 250 }`, and 0 becomes `{
  // single: undefined }`.
  const limit = decimal()(readJsonPath(answer, ["details", "Limit"], "any"), "details.Limit");
  return { single: limit.isZero() ? undefined : limit };
}

/**
 * The player's own limit on their balance. Sites show it as a balance limit, or as an amount above which
 * to withdraw: the backend has one value for both.
 */
export class BalanceLimitController extends ChangeNotifier {
  readonly limits: OwnLimits<DepositLimits>;

  constructor(
    backend: Backend,
    private readonly session: Pick<UserSessionController, "follow">,
  ) {
    super();
    this.limits = new OwnLimits(backend, limitRequest, readLimit);
    this.include(this.limits);
  }

  start() {
    this.limits.follow(this.session);
  }

  setLimit(amount: Decimal) {
    const texts = "USER.USER_PAGE.BALANCE_LIMIT";
    // One callback handles both outcomes: an answer with an error picks the texts under
    // `ERROR_DIALOG`, any other those under `SUCCESS_DIALOG`, and only the latter passes a result
    // to the alert.
    this.limits.set(buildSetBalanceLimitRequest(amount, "USER_SET_BALANCE_LIMIT"), (answer) => {
      const dialog = `${texts}.${answer.error ? "ERROR" : "SUCCESS"}_DIALOG`;
      showAlert(translate(`${dialog}.TITLE`), {
        subtitle: translate(`${dialog}.SUB_TITLE`),
        result: answer.error ? undefined : { outcome: "done" },
      });
    });
  }

  setWithdrawalLimit(amount: Decimal) {
    this.limits.set(buildSetBalanceLimitRequest(amount, "SET_BALANCE_LIMIT"), (answer) =>
      tellLimitOutcome(answer, withdrawalTitles),
    );
  }
}
