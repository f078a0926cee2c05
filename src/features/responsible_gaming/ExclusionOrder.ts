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
  /** The player is in, and hasn't heard yet what became of it. Without this, they read the usual text. */
  readonly onBack?: () => void;
}

/**
 * An order to shut a player out, be it from betting alone. It holds in all their accounts. So they hear
 * what became of it in the next one, too, after a logout, and even after the app's end: other players don't.
 *
 * It follows the player: `session.follow(order.follower)`.
 */
export class ExclusionOrder extends ProtectionOrder {
  /** The account that is open, or was last. */
  private account = "";
  /** Whose accounts they are: the ids of the main ones. Only a profile tells, and orders don't wait for that. */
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
      // Who goes on in another account hears of it there.
      if (currentUserId() || !this.isUntold) return;
      const { state } = storedExclusion;
      if (state === "excluded" || state === "closed") {
        // The refused login says so itself.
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
    // Whatever was over, this is another one.
    storedExclusion.isOver = false;
    this.setUntold(true);
    super.send(command, (outcome) => {
      const hasLeft = currentUserId() === "";
      if (outcome.status !== "unknown") {
        this.setUntold(false);
        if (hasLeft) storedExclusion.expect(0);
      } else if (hasLeft) {
        // They have read so, and the next login tells more.
        return;
      }
      onOutcome(outcome);
    });
  }

  /** Whether the player has yet to hear what became of it. */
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
    // Where the login tells more, they still wait for that.
    if (!this.lastingNotice.onBack) this.setUntold(false);
  }

  private readonly ownerOf = (account: string) => this.owners.get(account) ?? account;

  /** What is noted of the account is the owner's from now on. */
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
