import { openLoginPage } from "@/core/navigation/loginPages";
import type { Preferences } from "@/core/platform/Preferences";
import { currentUserId } from "@/core/session/currentUserId";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { UserSessionController } from "@/features/auth/UserSessionController";

/** When the player went to the bank. Its own app may take over, and the phone end this one meanwhile. */
const startedKey = "BANK_REGISTRATION_STARTED";

/** Whoever takes longer to show who they are logs in by themselves. */
const longest = 60 * 60 * 1000;

/** Logs in new players whom their bank has sent back with an account. */
export class BankRegistrationController extends ChangeNotifier {
  constructor(
    private readonly preferences: Preferences,
    private readonly session: Pick<UserSessionController, "loginWithToken">,
  ) {
    super();
  }

  begin() {
    this.preferences.save(startedKey, Date.now());
  }

  /**
   * The bank's page has led back to this address. Anybody can send a player a link to a registration
   * of their own, so only who began here gets into the account that it names.
   */
  finish(address: string) {
    const hasBegun = Date.now() - this.preferences.read(startedKey, 0) < longest;
    this.preferences.remove(startedKey);
    const { searchParams } = new URL(address);
    const authToken = searchParams.get("AuthToken");
    const userId = searchParams.get("UserId");
    if (!authToken || !userId || currentUserId()) return;
    if (hasBegun) this.session.loginWithToken({ authToken, userId });
    else openLoginPage();
  }
}
