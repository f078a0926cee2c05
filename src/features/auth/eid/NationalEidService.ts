import { log } from "@/core/diagnostics/log";
import { setNationalEid } from "@/core/links/nationalEid";
import { openRegistrationPage } from "@/core/navigation/loginPages";
import type { Preferences } from "@/core/platform/Preferences";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { UserSessionController } from "../UserSessionController";
import type { ExternalAuthService } from "./ExternalAuthService";
import { parseMitIDCallback, toLogMap } from "./MitIDCallbackModel";

/** Whether a new player is at the eID. The phone may end the app meanwhile. */
const atEidKey = "EID_REGISTRATION";

/** Lets new players begin at the national eID, and goes on with whoever comes back from there. */
export class NationalEidService extends ChangeNotifier {
  constructor(
    private readonly externalAuth: ExternalAuthService,
    private readonly session: Pick<UserSessionController, "completeExternalLogin">,
    private readonly preferences: Preferences,
  ) {
    super();
  }

  start() {
    setNationalEid({
      register: () => this.register(),
      takeReturn: (link) => this.takeReturn(link),
    });
    this.own(() => setNationalEid());
  }

  private register(): boolean {
    const isSent = this.externalAuth.start("registration");
    if (isSent) this.preferences.save(atEidKey, true);
    return isSent;
  }

  private takeReturn(link: string) {
    const callback = parseMitIDCallback(link);
    log("eID", JSON.stringify(toLogMap(callback)));
    if (link.includes("mitid/login")) this.session.completeExternalLogin(callback);
    else if (link.includes("mitid/registration")) this.goOnWithRegistration(callback.code);
  }

  /** Anybody can send a link. Only who was sent to the eID registers with what comes from there. */
  private goOnWithRegistration(code = "") {
    if (!this.preferences.read(atEidKey, false)) return;
    this.preferences.remove(atEidKey);
    openRegistrationPage({ mitid_code: code });
  }
}
