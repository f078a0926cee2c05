/*
 * Loads and saves the player's stake limits separately for sport and for the casino. Each product
 * has its own `OwnLimits` with its own request, and both follow the session after `start`. The
 * product's name is built into commands, request ids and parameter names, so its spelling matters
 * to the backend.
 */
import type { Backend } from "@/core/backend/Backend";
import type { Command } from "@/core/backend/protocol";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { UserSessionController } from "@/features/auth/UserSessionController";
import { type DepositLimits, readLimitsAnswer } from "./DepositLimits";
import type { FilledLimitForm } from "./LimitFormState";
import { type LimitProduct, limitFields } from "./limitRules";
import { OwnLimits } from "./OwnLimits";
import { tellLimitOutcome } from "./tellLimitOutcome";

/**
 * For "sport", the command is `get_client_sport_dud_limit` and the request id
 * `GET_CLIENT_SPORT_DUD_LIMIT`.
 */
const buildGetDudLimitsRequest = (product: LimitProduct): Command => ({
  command: `get_client_${product}_dud_limit`,
  rid: `GET_CLIENT_${product.toUpperCase()}_DUD_LIMIT`,
});

const titles = {
  inForce: "USER.USER_PAGE.DUD_LIMITS.SUCCESS_DIALOG.TITLE",
  refused: "USER.USER_PAGE.DEPOSIT_LIMITS.ERROR.TITLE",
};

/** The player's own limits on stakes: on sport, and in the casino. */
export class DudLimitsController extends ChangeNotifier {
  readonly limits: Readonly<Record<LimitProduct, OwnLimits<DepositLimits>>>;

  constructor(
    backend: Backend,
    private readonly session: Pick<UserSessionController, "follow">,
  ) {
    super();
    const limitsOf = (product: LimitProduct) =>
      new OwnLimits(backend, buildGetDudLimitsRequest(product), readLimitsAnswer);
    this.limits = { sport: limitsOf("sport"), casino: limitsOf("casino") };
    this.include(this.limits.sport, this.limits.casino);
  }

  start() {
    this.limits.sport.follow(this.session);
    this.limits.casino.follow(this.session);
  }

  setDudLimits(product: LimitProduct, texts: FilledLimitForm["submitted"]) {
    // Every field in `limitFields` is sent, not only the changed ones: a daily "50" for sport
    // becomes `sport_max_daily_dud: "50"`. The amounts stay texts, and an empty one stands for no
    // limit.
    const params = Object.fromEntries(
      limitFields.map((field) => [`${product}_max_${field}_dud`, texts[field]]),
    );
    const command = `set_client_${product}_dud_limit`;
    this.limits[product].set({ command, params, rid: command.toUpperCase() }, (answer) =>
      tellLimitOutcome(answer, titles),
    );
  }
}
