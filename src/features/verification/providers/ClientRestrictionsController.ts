import type { Backend } from "@/core/backend/Backend";
import { BackendResource } from "@/core/backend/BackendResource";
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import { readJsonPath } from "@/core/parsing/readJsonPath";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { UserSessionController } from "@/features/auth/UserSessionController";
import type { UserVerificationInfo } from "@/features/auth/UserVerificationInfo";
import { isIdentityCheckOpen } from "./isIdentityCheckOpen";

/**
 * Whether the player may deposit and withdraw before their identity is verified; unset if the backend
 * doesn't say.
 */
export interface ClientRestrictions {
  readonly canDeposit?: boolean;
  readonly canWithdraw?: boolean;
}

const request = { command: "get_client_restrictions", params: {}, rid: "GET_CLIENT_RESTRICTIONS" };

/**
 * Tells the wallet's pages whether the player may deposit and withdraw. Loaded at the login if a check
 * is pending, so that the pages don't have to wait for it.
 */
export class ClientRestrictionsController extends ChangeNotifier {
  readonly restrictions: BackendResource<ClientRestrictions>;

  constructor(
    backend: Backend,
    private readonly session: Pick<UserSessionController, "follow" | "addListener" | "profile">,
  ) {
    super();
    this.restrictions = new BackendResource(backend, request, readClientRestrictions, {});
    this.include(this.restrictions);
  }

  start() {
    let last: UserVerificationInfo | undefined;
    const load = () => {
      const { verification } = this.session.profile;
      if (verification === last) return;
      last = verification;
      if (isIdentityCheckOpen(verification)) this.restrictions.load();
    };
    this.own(this.session.follow({ onProfile: load, onLogout: () => this.restrictions.clear() }));
    this.own(this.session.addListener(load));
  }
}

const readClientRestrictions = (answer: CustomCorvexAnswer): ClientRestrictions => ({
  canDeposit: readJsonPath(answer, ["details", "CanDeposit"], "boolean"),
  canWithdraw: readJsonPath(answer, ["details", "CanWithdraw"], "boolean"),
});
