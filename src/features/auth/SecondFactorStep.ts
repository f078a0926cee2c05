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
  /** The player has closed the page for the code. */
  onLeft(): void;
  /** The backend has forgotten the login after a reconnect, and would refuse every code. */
  onLost(): void;
}

/**
 * A login between the password and the code from the player's authenticator app. It ends once the code
 * is right or the player closes the page, and survives reconnects where the backend supports that.
 */
export class SecondFactorStep extends ChangeNotifier {
  /** The login that waits for the code. Until then its session is valid for this step only. */
  login?: AcceptedLogin;

  constructor(
    private readonly backend: Backend,
    private readonly watcher: Watcher,
  ) {
    super();
  }

  /** Opens the page for the code if the login needs one. Returns whether it does. */
  begin(login: AcceptedLogin): boolean {
    const { answer } = login;
    if (asInteger(answer.data.authentication_status) !== secondFactorNeeded) return false;
    this.login = login;
    // The backend has already logged out the former player, so their pages close, even if no code
    // follows.
    if (currentUserId()) closeDrawerAndPopToRoot();
    const qrCodeOrigin = readJsonPath(answer, ["qr_code_origin"], "text") ?? "";
    const page = openPage("TwoFactorCodePage", { qrCodeOrigin });
    this.own(
      thenUnlessDisposed(page, () => this.watcher.onLeft()),
      "page",
    );
    return true;
  }

  /** Call it after a reconnect, so that the player can still send the code. */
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
