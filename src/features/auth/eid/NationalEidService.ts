/*
 * Lets the app send players to the national eID for a registration, and takes in the link by which
 * they come back from a login or a registration. `start` hands both ways to the app's link
 * handling, so nothing here runs before it. A returning link is parsed and logged, then its path
 * decides: a login goes on in the session controller, a registration on its page. Going and coming
 * back share one `AwaitedReturn`, which tells whether a registration is still expected.
 */
import { log } from "@/core/diagnostics/log";
import { AwaitedReturn } from "@/core/links/AwaitedReturn";
import { setNationalEid } from "@/core/links/nationalEid";
import { openRegistrationPage } from "@/core/navigation/loginPages";
import type { Preferences } from "@/core/platform/Preferences";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { UserSessionController } from "../UserSessionController";
import type { ExternalAuthService } from "./ExternalAuthService";
import { parseMitIDCallback, toLogMap } from "./MitIDCallbackModel";

/** Starts registrations at the national eID, and continues logins and registrations after it. */
export class NationalEidService extends ChangeNotifier {
  private readonly registration: AwaitedReturn;

  constructor(
    private readonly externalAuth: ExternalAuthService,
    private readonly session: Pick<
      UserSessionController,
      "completeExternalLogin" | "expectNewcomer"
    >,
    preferences: Preferences,
  ) {
    super();
    this.registration = new AwaitedReturn(preferences, "EID_REGISTRATION");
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
    // Only once the eID has been opened: where it isn't needed, `start` returns false and no
    // newcomer is expected.
    if (isSent) this.session.expectNewcomer(this.registration);
    return isSent;
  }

  private takeReturn(link: string) {
    const callback = parseMitIDCallback(link);
    log("eID", JSON.stringify(toLogMap(callback)));
    // Both paths come from the `redirect_uri` in `buildMitIdUrl`. A login's callback is passed on
    // even if it brings an error instead of a code, since the waiting login has to go on either
    // way. A link with neither path is only logged.
    if (link.includes("mitid/login")) this.session.completeExternalLogin(callback);
    else if (link.includes("mitid/registration")) this.goOnWithRegistration(callback.code);
  }

  /**
   * Anyone can send a link that looks like the eID's. It only counts if a registration was begun on this
   * phone.
   */
  private goOnWithRegistration(code = "") {
    if (this.registration.end()) openRegistrationPage({ mitid_code: code });
  }
}
