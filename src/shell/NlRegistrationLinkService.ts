import type { Backend } from "@/core/backend/Backend";
import { reportError } from "@/core/diagnostics/reportError";
import { askForPictureRights } from "@/core/navigation/continueBankRegistration";
import { setBankRegistration } from "@/core/navigation/loginPages";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";

const rid = "GET_NL_REGISTRATION_LINK";

/** Brings new players to their bank, which knows who they are. */
export class NlRegistrationLinkService extends ChangeNotifier {
  private isAsking = false;

  constructor(private readonly backend: Backend) {
    super();
  }

  start() {
    setBankRegistration(() => {
      this.askForLink().catch((error) => reportError(error, "registration at a bank"));
    });
    this.own(() => setBankRegistration());
    this.own(
      this.backend.answers.listen((answer) => {
        // What was asked in an ended session isn't answered any more.
        if (answer.rid === rid || answer.rid === "RECONNECT") this.isAsking = false;
      }),
    );
  }

  private async askForLink() {
    await askForPictureRights();
    if (this.isAsking) return;
    this.isAsking = true;
    this.backend.send({ command: "get_bluem_token", params: {}, rid });
  }
}
