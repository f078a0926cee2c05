import type { Backend } from "@/core/backend/Backend";
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { readJsonPath } from "@/core/backend/readJsonPath";
import { brandValues } from "@/core/brand/brandValues";
import { openPage } from "@/core/navigation/openPage";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { PlayerSession } from "./PlayerSession";
import { buildRestoreTemporarySessionRequest } from "./sessionRequests";

/** The "authentication_status" of a login that still waits for its second factor. */
const secondFactorNeeded = 4;

/** A login between the password and the code from the player's authenticator app. */
export class SecondFactorStep extends ChangeNotifier {
  /** Good for nothing but this step. */
  session?: PlayerSession;
  /** Whether the player typed the password. Otherwise the phone remembered it. */
  isTyped = false;
  /** What the password has brought: it tells of the player, too. */
  answer?: CustomCorvexAnswer;

  constructor(private readonly backend: Backend) {
    super();
  }

  /** Asks the player for the code, if the login wants one. */
  begin(session: PlayerSession, answer: CustomCorvexAnswer, isTyped: boolean): boolean {
    if (answer.data.authentication_status !== secondFactorNeeded) return false;
    this.session = session.authToken ? session : undefined;
    this.isTyped = isTyped;
    this.answer = answer;
    const qrCodeOrigin = readJsonPath(answer, ["qr_code_origin"], "text") ?? "";
    openPage("TwoFactorCodePage", { qrCodeOrigin });
    return true;
  }

  /** After a break of the connection, the player can still send the code. */
  restore(onDone: () => void) {
    if (!this.session || !brandValues.restoresTwoFactorStep) return onDone();
    this.own(
      this.backend.ask(buildRestoreTemporarySessionRequest(this.session), onDone),
      "restore",
    );
  }

  end() {
    this.session = undefined;
    this.answer = undefined;
    this.own(() => undefined, "restore");
  }
}
