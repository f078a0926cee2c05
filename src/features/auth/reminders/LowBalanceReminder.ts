import type { Backend } from "@/core/backend/Backend";
import { onTypedLogin } from "@/core/backend/sessionEvents";
import { siteConfig } from "@/core/config/siteConfig";
import { whenNoOverlay } from "@/core/feedback/whenNoOverlay";
import { convertAmountToCurrency } from "@/core/formats/convertAmountToCurrency";
import { isInWebPage } from "@/core/navigation/isInWebPage";
import type { Preferences } from "@/core/platform/Preferences";
import { availableBalance } from "@/core/session/availableBalance";
import { currentUserId } from "@/core/session/currentUserId";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { UserProfile } from "../UserProfile";
import type { UserSessionController } from "../UserSessionController";

/** Stores the ids of players who don't want to be asked again. */
const key = "LOW_BALANCE_DONT_SHOW_AGAIN";

const totalOf = (balance: UserProfile["balance"]) =>
  availableBalance(balance).plus(balance.casinoBalance);

/** Offers a deposit. Resolves with true if the player doesn't want to be asked again. */
type AskForDeposit = () => Promise<boolean>;

/** Offers a deposit to players who log in with a low balance. */
export class LowBalanceReminder extends ChangeNotifier {
  /**
   * Set when the player logs in, but not when a stored login is restored. Reset once the deposit was
   * offered.
   */
  private isArmed = false;

  constructor(
    private readonly backend: Backend,
    private readonly session: Pick<UserSessionController, "follow" | "profile">,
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
    const total = totalOf(balance);
    if (total.isNaN()) return;
    const minimum = convertAmountToCurrency(lowBalance.minimumBalance);
    // The balance is high enough again, so a former choice not to be asked no longer counts.
    if (total.gt(minimum)) {
      return this.saveChoice(personal.id, false);
    }
    if (this.preferences.readObject(key)[personal.id] === true) return;
    const playerId = currentUserId();
    const show = async () => {
      // During a game, the player may have won, or paid in.
      if (playerId !== currentUserId() || totalOf(this.session.profile.balance).gt(minimum)) return;
      this.isArmed = false;
      this.saveChoice(personal.id, await this.ask());
    };
    this.own(whenNoOverlay(show, { isBusy: isInWebPage }), "prompt");
  }

  private saveChoice(playerId: string, isNever: boolean) {
    this.preferences.saveObject(key, { ...this.preferences.readObject(key), [playerId]: isNever });
  }
}
