import type { Backend } from "@/core/backend/Backend";
import { onTypedLogin } from "@/core/backend/sessionEvents";
import { siteConfig } from "@/core/config/siteConfig";
import { whenNoOverlay } from "@/core/feedback/whenNoOverlay";
import { convertAmountToCurrency } from "@/core/formats/convertAmountToCurrency";
import type { Preferences } from "@/core/platform/Preferences";
import { availableBalance } from "@/core/session/availableBalance";
import { currentUserId } from "@/core/session/currentUserId";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { UserProfile } from "../UserProfile";
import type { UserSessionController } from "../UserSessionController";

/** By player: who doesn't want to be asked again. */
const key = "LOW_BALANCE_DONT_SHOW_AGAIN";

/** Shows the question; resolves with whether the player wants it never again. */
type AskForDeposit = () => Promise<boolean>;

/** Offers a deposit to players who log in with next to no money. */
export class LowBalanceReminder extends ChangeNotifier {
  /** Only whoever has just typed their password is asked, and once. */
  private isArmed = false;

  constructor(
    private readonly backend: Backend,
    private readonly session: Pick<UserSessionController, "follow">,
    private readonly preferences: Preferences,
    private readonly ask: AskForDeposit,
  ) {
    super();
  }

  start() {
    this.own(
      onTypedLogin(this.backend, () => {
        this.isArmed = true;
      }),
    );
    this.own(this.session.follow({ onProfile: (profile) => this.check(profile) }));
  }

  private check({ personal, balance }: UserProfile) {
    const { lowBalance } = siteConfig().features;
    if (!lowBalance.enabled || personal.id === "" || !this.isArmed) return;
    const total = availableBalance(balance).plus(balance.casinoBalance);
    if (total.isNaN()) return;
    // With money again, an old "never again" is forgotten.
    if (total.gt(convertAmountToCurrency(lowBalance.minimumBalance))) {
      return this.saveChoice(personal.id, false);
    }
    if (this.preferences.readObject(key)[personal.id] === true) return;
    const playerId = currentUserId();
    const show = async () => {
      if (playerId !== currentUserId()) return;
      this.isArmed = false;
      this.saveChoice(personal.id, await this.ask());
    };
    this.own(whenNoOverlay(show), "question");
  }

  private saveChoice(playerId: string, isNever: boolean) {
    this.preferences.saveObject(key, { ...this.preferences.readObject(key), [playerId]: isNever });
  }
}
