import type { Backend } from "@/core/backend/Backend";
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import type { Command } from "@/core/backend/protocol";
import type { UserSessionController } from "@/features/auth/UserSessionController";
import { InForceResource } from "../InForceResource";
import { ProtectionOrder } from "../ProtectionOrder";

/**
 * Limits that players set for themselves. Loads those in force, and sends changes, one order at a time.
 */
export class OwnLimits<Value> extends InForceResource<Value> {
  private readonly order: ProtectionOrder;

  constructor(backend: Backend, request: Command, read: (answer: CustomCorvexAnswer) => Value) {
    super(backend, request, read);
    this.order = new ProtectionOrder(backend, {
      text: "PROTECTION_ORDER.LIMITS_UNKNOWN",
      lookUp: this.renew,
    });
    this.include(this.order);
  }

  /** From the tap to the outcome. */
  get isSaving(): boolean {
    return this.order.isUnderWay;
  }

  /** Loads the limits with the player's profile, and clears them on logout. */
  follow(session: Pick<UserSessionController, "follow">) {
    this.own(session.follow({ onProfile: () => this.refresh(), onLogout: () => this.clear() }));
  }

  /**
   * `tell` gets the backend's answer, a refusal included. If there's none, `ProtectionOrder` tells the
   * player itself. `refusals`: see `ProtectionOrder.send`.
   */
  set(command: Command, tell: (answer: CustomCorvexAnswer) => void, refusals?: readonly string[]) {
    this.order.send(
      command,
      (outcome) => {
        if (outcome.status === "unknown") return;
        if (outcome.status === "inForce") this.renew();
        tell(outcome.answer);
      },
      refusals,
    );
  }
}
