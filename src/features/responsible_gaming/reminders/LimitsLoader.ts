/*
 * Defines the requests for a player's limits, the readers for their answers, and a loader that
 * turns each request into a promise. A command goes through `request` to `send`, and its answer
 * comes back through one of the readers. `DepositAllowance` uses the same commands and readers
 * with its own resources, so a change to them affects both. For the caller, `undefined` means that
 * a limit isn't known, which differs from a limit that is read but not set.
 */
import type { Decimal } from "decimal.js";
import type { Backend } from "@/core/backend/Backend";
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import type { Command, JsonObject } from "@/core/backend/protocol";
import { type RequestOutcome, shouldRetryOnReconnect } from "@/core/backend/sendRequest";
import { reportError } from "@/core/diagnostics/reportError";
import { readJsonPath } from "@/core/parsing/readJsonPath";
import { at, decimal, object, optional } from "@/core/parsing/schemas";
import { currentUserId } from "@/core/session/currentUserId";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { type DepositLimits, readLimitsAnswer } from "../limits/DepositLimits";
import { type NetDepositLimits, readNetDepositLimits } from "../limits/NetDepositLimitController";
import { parseSessionDurationLimits } from "../session/SessionDurationLimits";
import { readSessionTimeLeft } from "../session/SessionTimeLeft";

const request = (command: string, rid: string, params: JsonObject = {}): Command => ({
  command,
  params,
  rid,
});

/**
 * Each has its own `rid`, by which an answer is matched to its request; two that share one could
 * not be told apart.
 */
export const limitRequests = {
  timeLimits: request("get_session_duration_limit", "GET_SESSION_DURATION_LIMIT_FOR_POP_UP"),
  timeLeft: request("get_remaining_session_duration", "GET_USER_REMAINING_SESSION_DURATION"),
  balanceLimit: request("get_client_balance_limit", "GET_CLIENT_BALANCE_LIMIT_FOR_POP_UP"),
  depositLimits: request("user_limits", "GET_DEPOSIT_LIMIT_FOR_POP_UP", { type: "deposit" }),
  limitCheck: request("get_client_info", "GET_CLIENT_INFO_TO_CHECK_NET_DEPOSIT_LIMIT"),
  bankLink: request("get_my_bank_start_link", "GET_MY_BANK_START_LINK"),
};

/** The limit of the player's balance, and how much may still be added. */
export interface BalanceLimit {
  /**
   * 0 means that there is no limit, as does a missing value.
   */
  readonly limit?: Decimal;
  /**
   * Can be negative, as a win may lift the balance above the limit.
   */
  readonly remaining?: Decimal;
}

const balanceLimit = object({
  limit: at("Limit", optional(decimal())),
  remaining: at("Remaining", optional(decimal())),
});

export interface AllDepositLimits extends DepositLimits {
  /** The limit on net deposits: deposits less withdrawals. */
  readonly net: NetDepositLimits;
}

/**
 * An answer without details reads as an empty object, so its limits are "not set" rather than an
 * error.
 */
const detailsOf = (answer: CustomCorvexAnswer) => readJsonPath(answer, ["details"], "object") ?? {};

export const readBalanceLimit = (answer: CustomCorvexAnswer): BalanceLimit =>
  balanceLimit(detailsOf(answer), "details");

/**
 * Both readers take their part from the same answer, so one request is enough for the gross and
 * the net limits.
 */
export const readAllDepositLimits = (answer: CustomCorvexAnswer): AllDepositLimits => ({
  ...readLimitsAnswer(answer),
  net: readNetDepositLimits(detailsOf(answer), "details"),
});

/**
 * Loads limits for the reminders, one request per call. Resolves with `undefined` if the backend
 * refuses. Never resolves if the connection drops or the player logs out: the next profile starts
 * everything again.
 */
export class LimitsLoader extends ChangeNotifier {
  constructor(private readonly backend: Backend) {
    super();
  }

  /**
   * The loading methods are arrow functions in fields, so they can be handed on as plain callbacks
   * and keep their `this`.
   */
  readonly timeLimits = () =>
    this.request(limitRequests.timeLimits, (answer) =>
      parseSessionDurationLimits(detailsOf(answer)),
    );

  readonly timeLeft = () => this.request(limitRequests.timeLeft, readSessionTimeLeft);

  readonly balanceLimit = () => this.request(limitRequests.balanceLimit, readBalanceLimit);

  readonly depositLimits = () => this.request(limitRequests.depositLimits, readAllDepositLimits);

  /** The backend's code for the state of the player's net deposits. */
  readonly limitCheckState = () =>
    this.request(limitRequests.limitCheck, (answer) =>
      readJsonPath(answer, ["details", "LimitCheckState"], "number"),
    );

  /** Always resolves, since the player is waiting: with "" if there's no connection or no link. */
  async bankLink(): Promise<string> {
    // This goes past `request`, which would leave the player waiting forever after a dropped
    // connection.
    const outcome = await this.send(limitRequests.bankLink);
    if (outcome.status !== "answered") return "";
    // The details themselves are the link. Anything but a text, such as an object with a url in
    // it, gives "".
    return readJsonPath(outcome.answer, ["details"], "text") ?? "";
  }

  private async request<Value>(
    command: Command,
    read: (answer: CustomCorvexAnswer) => Value,
  ): Promise<Value | undefined> {
    const outcome = await this.send(command);
    // A promise that never settles stops the caller at its `await`, so a dropped connection can't
    // be mistaken for a missing limit.
    if (shouldRetryOnReconnect(outcome)) return new Promise(() => undefined);
    if (outcome.status !== "answered") return undefined;
    try {
      return read(outcome.answer);
    } catch (error) {
      // Details that can't be read are reported under the command's name, and then count as not
      // known, like a refusal. Without the catch, the caller's promise would reject.
      reportError(error, command.command);
      return undefined;
    }
  }

  private send(command: Command): Promise<RequestOutcome> {
    // Kept from the moment of sending, to be compared when the answer comes. If player 7 asked and
    // 8 is logged in by then, the answer is dropped and the promise stays open.
    const playerId = currentUserId();
    return new Promise((resolve) => {
      // The backend must not call back before `request` returns: `dispose` has no value until
      // then, and using it would throw.
      const dispose = this.own(
        this.backend.request(command, (outcome) => {
          // Comes before the check of the player, so that an answer that is dropped is released as
          // well.
          dispose();
          if (playerId === currentUserId()) resolve(outcome);
        }),
      );
    });
  }
}
