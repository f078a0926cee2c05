import type { Backend } from "@/core/backend/Backend";
import type { Command } from "@/core/backend/protocol";
import { unconfirmedOrders } from "@/core/backend/unconfirmedOrders";
import { showExclusion } from "@/core/feedback/showExclusion";
import { currentUserId } from "@/core/session/currentUserId";
import { storedExclusion } from "@/core/session/storedExclusion";
import type { PlayerListener } from "@/features/auth/PlayerListener";
import {
  ProtectionOrder,
  type ProtectionOutcome,
  type UnknownOutcomeNotice,
} from "./ProtectionOrder";

interface LastingNotice extends UnknownOutcomeNotice {
  /**
   * Called at the next login if the player still has to be told the outcome. Without `onBack`, they're
   * shown `text`.
   */
  readonly onBack?: () => void;
}

/**
 * A self-exclusion, from the whole site or only from betting. It applies to all of the player's
 * accounts, so they're told the outcome in whichever of these they open next, also after a logout or a
 * restart of the app. Other players aren't told.
 *
 * Needs the player's logins: `session.follow(order.listener)`.
 */
export class ExclusionOrder extends ProtectionOrder {
  /** The account that is open, or was last. */
  private account = "";
  /**
   * Account id → id of the player's main account. An account is missing until its profile has loaded;
   * orders are sent without waiting for that.
   */
  private readonly owners = new Map<string, string>();

  constructor(
    backend: Backend,
    private readonly lastingNotice: LastingNotice,
  ) {
    super(backend, lastingNotice);
  }

  readonly listener: PlayerListener = {
    onProfile: ({ personal }) => {
      this.account = currentUserId();
      this.setOwner(String(personal.ownerId ?? this.account));
      if (!this.isUntold || this.isUnderWay) return;
      if (storedExclusion.isOver) this.setUntold(false);
      else if (this.lastingNotice.onBack) this.lastingNotice.onBack();
      else if (!this.isNoticeOpen) this.showUnknownOutcome();
    },
    onLogout: () => {
      // After a switch of accounts, `onProfile` shows the notice in the new account.
      if (currentUserId() || !this.isUntold) return;
      const { state } = storedExclusion;
      if (state === "excluded" || state === "closed") {
        // The player already knows: the backend has refused their login because of the exclusion.
        this.closeAlert();
        return this.setUntold(false);
      }
      storedExclusion.expect();
      this.keepAlert(showExclusion());
    },
  };

  override send(command: Command, onOutcome: (outcome: ProtectionOutcome) => void) {
    if (this.isUnderWay) return;
    this.account = currentUserId();
    // An earlier exclusion may be over: this is a new one.
    storedExclusion.isOver = false;
    this.setUntold(true);
    super.send(command, (outcome) => {
      const hasLeft = currentUserId() === "";
      if (outcome.status !== "unknown") {
        this.setUntold(false);
        if (hasLeft) storedExclusion.expect(0);
      } else if (hasLeft) {
        // `showExclusion` has told the player that the outcome is unknown. The next login will show
        // whether they're excluded.
        return;
      }
      onOutcome(outcome);
    });
  }

  /** Stores whether the player still has to be told the outcome. */
  setUntold(isUntold: boolean) {
    unconfirmedOrders.set(this.noteName, isUntold);
  }

  protected override findPlayer(): string {
    return currentUserId() || this.account;
  }

  protected override isHere(playerId: string): boolean {
    return this.ownerOf(playerId) === this.ownerOf(this.findPlayer());
  }

  protected override canLeave(): boolean {
    return true;
  }

  protected override showUnknownOutcome() {
    if (currentUserId()) super.showUnknownOutcome();
  }

  protected override onNoticeRead() {
    super.onNoticeRead();
    // With `onBack`, the player is only told once a login has shown the outcome.
    if (!this.lastingNotice.onBack) this.setUntold(false);
  }

  private readonly ownerOf = (account: string) => this.owners.get(account) ?? account;

  /** Moves what was stored under the account's id to that of the main account. */
  private setOwner(owner: string) {
    const { isUntold } = this;
    this.setUntold(false);
    this.owners.set(this.account, owner);
    if (isUntold) this.setUntold(true);
  }

  private get isUntold(): boolean {
    return unconfirmedOrders.has(this.noteName);
  }

  private get noteName(): string {
    return `${this.ownerOf(this.findPlayer())} ${this.lastingNotice.text}`;
  }
}
