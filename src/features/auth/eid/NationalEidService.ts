import { log } from "@/core/diagnostics/log";
import { setNationalEid } from "@/core/links/nationalEid";
import { openRegistrationPage } from "@/core/navigation/loginPages";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { UserSessionController } from "../UserSessionController";
import type { ExternalAuthService } from "./ExternalAuthService";
import { parseMitIDCallback, toLogMap } from "./MitIDCallbackModel";

/** Lets new players begin at the national eID, and goes on with whoever comes back from there. */
export class NationalEidService extends ChangeNotifier {
  constructor(
    private readonly externalAuth: ExternalAuthService,
    private readonly session: Pick<UserSessionController, "completeExternalLogin">,
  ) {
    super();
  }

  start() {
    setNationalEid({
      register: () => this.externalAuth.start("registration"),
      takeReturn: (link) => this.takeReturn(link),
    });
    this.own(() => setNationalEid());
  }

  private takeReturn(link: string) {
    const callback = parseMitIDCallback(link);
    log("eID", JSON.stringify(toLogMap(callback)));
    if (link.includes("mitid/login")) this.session.completeExternalLogin(callback);
    else if (link.includes("mitid/registration")) {
      openRegistrationPage({ mitid_code: callback.code ?? "" });
    }
  }
}
