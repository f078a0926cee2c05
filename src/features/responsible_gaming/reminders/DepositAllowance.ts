import { Decimal } from "decimal.js";
import type { Backend } from "@/core/backend/Backend";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { InForceResource } from "../InForceResource";
import type { LimitFieldName } from "../limits/limitRules";
import {
  type AllDepositLimits,
  type BalanceLimit,
  limitRequests,
  readAllDepositLimits,
  readBalanceLimit,
} from "./LimitsLoader";

/** What the player may still deposit under one of their own limits. */
export interface LimitRest {
  /** "holding" is the limit on the account's balance. */
  readonly owner: LimitFieldName | "holding";
  readonly amount: Decimal;
}

/** How much players may still deposit under their own limits. Only the backend knows it for sure. */
export class DepositAllowance extends ChangeNotifier {
  private readonly deposits: InForceResource<AllDepositLimits>;
  private readonly balance: InForceResource<BalanceLimit>;

  constructor(backend: Backend) {
    super();
    this.deposits = new InForceResource(backend, limitRequests.depositLimits, readAllDepositLimits);
    this.balance = new InForceResource(backend, limitRequests.balanceLimit, readBalanceLimit);
    this.include(this.deposits, this.balance);
  }

  /** Leaves out limits that aren't set or couldn't be loaded. */
  get rests(): readonly LimitRest[] {
    const deposits: Partial<AllDepositLimits> = this.deposits.value ?? {};
    const balance = this.balance.value ?? {};
    const limits: readonly (readonly [LimitRest["owner"], Decimal?, Decimal?])[] = [
      ["single", deposits.single, deposits.remainingSingle],
      ["daily", deposits.daily, deposits.remainingDaily],
      ["weekly", deposits.weekly, deposits.remainingWeekly],
      ["monthly", deposits.monthly, deposits.remainingMonthly],
      ["monthly", deposits.net?.monthly, deposits.net?.remaining],
      // For the balance, 0 means no limit.
      ["holding", balance.limit?.gt(0) ? balance.limit : undefined, balance.remaining],
    ];
    return limits.flatMap(([owner, limit, rest]) =>
      // A win can lift the balance above its limit: the rest is then negative.
      limit && rest ? [{ owner, amount: Decimal.max(0, rest) }] : [],
    );
  }

  load() {
    this.deposits.load();
    this.balance.load();
  }

  clear() {
    this.deposits.clear();
    this.balance.clear();
  }
}
