/*
 * Two events lead to the same request: a profile that arrives through the session, and a token
 * that the phone reports. Each path makes sure that the other half is there, so the request goes
 * out whichever comes first. Nothing is watched before `start`.
 */
import type { Backend } from "@/core/backend/Backend";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { Disposer } from "@/core/state/Disposer";
import { buildStorePushTokenRequest } from "./sessionRequests";
import type { UserSessionController } from "./UserSessionController";

type WatchToken = (listener: (token: string) => void) => Disposer;

/** Sends the backend this phone's token for push notifications. */
export class PushTokenController extends ChangeNotifier {
  /** Empty while the phone has none. */
  token = "";

  constructor(
    private readonly backend: Backend,
    private readonly session: Pick<UserSessionController, "follow" | "isProfileLoaded">,
    private readonly watchToken: WatchToken,
  ) {
    super();
  }

  start() {
    this.own(this.session.follow({ onProfile: () => this.store() }));
    this.own(
      this.watchToken((token) => {
        this.token = token;
        // A token that comes before the profile is only kept, and `onProfile` sends it later.
        if (this.session.isProfileLoaded) this.store();
      }),
    );
  }

  private store() {
    if (this.token) this.backend.send(buildStorePushTokenRequest(this.token));
  }
}
