/*
 * Reads and changes a single amount that the backend holds for the account. Both setters build the
 * same command and hand it to the one `OwnLimits` instance, so they share its state. They differ
 * in the rid and in how the player hears the outcome: `setLimit` builds its own alert, while
 * `setWithdrawalLimit` leaves that to `tellLimitOutcome`.
 */
import type { Decimal } from "decimal.js";
import type { Backend } from "@/core/backend/Backend";
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import type { Command } from "@/core/backend/protocol";
import { readJsonPath } from "@/core/backend/readJsonPath";
import { decimal } from "@/core/config/kinds";
import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { UserSessionController } from "@/features/auth/UserSessionController";
import { OwnLimits } from "../limits/OwnLimits";
import { tellLimitOutcome } from "../limits/tellLimitOutcome";

const limitRequest: Command = {
  command: "get_client_balance_limit",
  params: {},
  rid: "USER_GET_BALANCE_LIMIT",
};

/**
 * The amount goes out as a JSON number, not as text, so a `Decimal` of 250.50 is sent as 250.5.
 */
const buildSetBalanceLimitRequest = (limit: Decimal, rid: string): Command => ({
  command: "set_balance_limit",
  params: { limit: limit.toNumber() },
  rid,
});

const readLimit = (answer: CustomCorvexAnswer): Decimal =>
  decimal()(readJsonPath(answer, ["details", "Limit"], "any"), "details.Limit");

/**
 * How much money the player lets lie in the account. Sites offer it as a limit of the balance, or as one
 * from which on it's time to withdraw: the backend has one value for both, and 0 is no limit.
 */
export class BalanceLimitController extends ChangeNotifier {
  readonly limit: OwnLimits<Decimal>;

  constructor(
    backend: Backend,
    private readonly session: Pick<UserSessionController, "follow">,
  ) {
    super();
    this.limit = new OwnLimits(backend, limitRequest, readLimit);
    this.include(this.limit);
  }

  /**
   * The constructor only builds the limit; until this is called, nothing here has tied it to the
   * session.
   */
  start() {
    this.limit.follow(this.session);
  }

  setLimit(amount: Decimal) {
    const texts = "USER.USER_PAGE.BALANCE_LIMIT";
    // The presence of `error` picks both texts: without one, the title's key is
    // `USER.USER_PAGE.BALANCE_LIMIT.SUCCESS_DIALOG.TITLE`, and with one it has `ERROR_DIALOG` in
    // that place.
    this.limit.set(buildSetBalanceLimitRequest(amount, "USER_SET_BALANCE_LIMIT"), ({ error }) => {
      const outcome = `${texts}.${error ? "ERROR" : "SUCCESS"}_DIALOG`;
      showAlert(translate(`${outcome}.TITLE`), {
        subtitle: translate(`${outcome}.SUB_TITLE`),
        result: error ? undefined : { outcome: "done" },
      });
    });
  }

  setWithdrawalLimit(amount: Decimal) {
    this.limit.set(buildSetBalanceLimitRequest(amount, "SET_BALANCE_LIMIT"), (answer) =>
      tellLimitOutcome(answer, {
        inForce: "USER.USER_PAGE.WITHDRAWAL_LIMITS.SUCCESS_DIALOG.TITLE",
        refused: "USER.USER_PAGE.DEPOSIT_LIMITS.TAB.WITHDRAWAL.ERROR.TITLE",
      }),
    );
  }
}
