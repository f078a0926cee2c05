import type { Backend } from "@/core/backend/Backend";
import { readDecision } from "@/core/backend/readDecision";
import type { RequestOutcome } from "@/core/backend/sendRequest";
import { brandValues } from "@/core/brand/brandValues";
import { closeDrawerAndPopToRoot } from "@/core/navigation/closeDrawerAndPopToRoot";
import { openPage } from "@/core/navigation/openPage";
import { readJsonPath } from "@/core/parsing/readJsonPath";
import { asInteger } from "@/core/parsing/singleValues";
import { currentUserId } from "@/core/session/currentUserId";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { AcceptedLogin } from "./AcceptedLogin";
import { buildRestoreTemporarySessionRequest } from "./sessionRequests";
import { thenUnlessDisposed } from "./thenUnlessDisposed";

/** The "authentication_status" of a login that still waits for its second factor. */
const secondFactorNeeded = 4;

interface Watcher {
  /** The player has gone back. */
  onLeft(): void;
  /** After a break, the backend knows nothing of the login any more: no code is right. */
  onLost(): void;
}

/**
 * A login between the password and the code from the player's authenticator app. The step lasts until
 * the code is right or its page is left, whatever becomes of the connection, as far as the backend goes
 * along with that.
 */
export class SecondFactorStep extends ChangeNotifier {
  /** What waits for the code. Its session is good for nothing but this step. */
  login?: AcceptedLogin;

  constructor(
    private readonly backend: Backend,
    private readonly watcher: Watcher,
  ) {
    super();
  }

  /** Asks the player for the code, if the login wants one. */
  begin(login: AcceptedLogin): boolean {
    const { answer } = login;
    if (asInteger(answer.data.authentication_status) !== secondFactorNeeded) return false;
    this.login = login;
    // To the backend, whoever was logged in until now is gone. So are their pages, whatever comes of this.
    if (currentUserId()) closeDrawerAndPopToRoot();
    const qrCodeOrigin = readJsonPath(answer, ["qr_code_origin"], "text") ?? "";
    const page = openPage("TwoFactorCodePage", { qrCodeOrigin });
    this.own(
      thenUnlessDisposed(page, () => this.watcher.onLeft()),
      "page",
    );
    return true;
  }

  /** After a break of the connection, the player can still send the code. */
  restore() {
    const { session } = this.login ?? {};
    if (!session?.authToken || !brandValues.restoresTwoFactorStep) return this.watcher.onLost();
    const take = (outcome: RequestOutcome) => {
      if (readDecision(outcome)?.error) this.watcher.onLost();
    };
    this.own(this.backend.request(buildRestoreTemporarySessionRequest(session), take), "restore");
  }

  end() {
    this.login = undefined;
    this.disposeOwned("page", "restore");
  }
}
