/*
 * Extends the loading and saving of `OwnLimits` with a `HigherLimits`, which is asked about a
 * single field or about all the typed texts. Both questions need the limits in force: `findHigher`
 * gets them from its caller, and `compare` takes the loaded value, or an empty set before anything
 * has loaded.
 */
import type { Decimal } from "decimal.js";
import type { Backend } from "@/core/backend/Backend";
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import type { Command } from "@/core/backend/protocol";
import type { Preferences } from "@/core/platform/Preferences";
import type { UserSessionController } from "@/features/auth/UserSessionController";
import type { DepositLimits } from "./DepositLimits";
import { HigherLimits, type LimitTexts } from "./HigherLimits";
import type { LimitFieldName } from "./limitRules";
import { OwnLimits } from "./OwnLimits";

/** Limits of money, and the higher ones that will take their place. */
export class MoneyLimits extends OwnLimits<DepositLimits> {
  private readonly higher: HigherLimits;

  constructor(
    backend: Backend,
    request: Command,
    read: (answer: CustomCorvexAnswer) => DepositLimits,
    preferences: Preferences,
  ) {
    super(backend, request, read);
    // A command may have no `rid`; its name then takes that place.
    this.higher = new HigherLimits(request.rid ?? request.command, preferences);
  }

  override follow(session: Pick<UserSessionController, "follow">) {
    super.follow(session);
    // `super.follow` clears only the limits in force, so the higher ones need a logout handler of
    // their own.
    this.own(session.follow({ onLogout: this.higher.forget }));
  }

  readonly findHigher = (field: LimitFieldName, inForce?: Decimal) =>
    this.higher.find(field, inForce);

  /** Call it before an order: see `HigherLimits`. */
  compare(texts: LimitTexts) {
    return this.higher.compare(texts, this.value ?? {});
  }
}
