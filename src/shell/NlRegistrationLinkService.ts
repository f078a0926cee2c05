import type { Backend } from "@/core/backend/Backend";
import { reportError } from "@/core/diagnostics/reportError";
import { setBankRegistration } from "@/core/navigation/loginPages";
import { accessRightStatus, requestAccessRight } from "@/core/platform/accessRights";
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
        if (answer.rid === rid) this.isAsking = false;
      }),
    );
  }

  /** The bank's page takes pictures of papers. Without the rights it offers other ways. */
  private async askForLink() {
    for (const right of ["camera", "mediaLibrary"] as const) {
      if ((await accessRightStatus(right)) === "denied") await requestAccessRight(right);
    }
    if (this.isAsking) return;
    this.isAsking = true;
    this.backend.send({ command: "get_bluem_token", params: {}, rid });
  }
}
