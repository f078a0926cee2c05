import { AwaitedReturn } from "@/core/links/AwaitedReturn";
import { openLoginPage, resumeAfterLogin } from "@/core/navigation/loginPages";
import type { Preferences } from "@/core/platform/Preferences";
import { currentUserId } from "@/core/session/currentUserId";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { UserSessionController } from "@/features/auth/UserSessionController";

/** Logs in new players whom their bank has sent back with an account. */
export class BankRegistrationController extends ChangeNotifier {
  private readonly registration: AwaitedReturn;

  constructor(
    preferences: Preferences,
    private readonly session: Pick<UserSessionController, "expectNewcomer" | "loginWithToken">,
  ) {
    super();
    this.registration = new AwaitedReturn(preferences, "BANK_REGISTRATION");
  }

  begin() {
    this.session.expectNewcomer(this.registration);
  }

  /**
   * Handles the URL by which the bank's page returns. If the registration wasn't begun on this phone,
   * the URL may come from a stranger: the player then has to log in themselves.
   */
  finish(address: string) {
    const isExpected = this.registration.end();
    const { searchParams } = new URL(address);
    const authToken = searchParams.get("AuthToken");
    const userId = searchParams.get("UserId");
    if (!authToken || !userId || currentUserId()) return;
    if (isExpected) this.session.loginWithToken({ authToken, userId }, resumeAfterLogin);
    else openLoginPage();
  }
}
