/*
 * Loads the movements behind one balance history entry and exposes them together with a load
 * status. The request is built from a stored document id, so `start` has to set that id before it
 * loads. A logout empties the answer and fixes the status for the rest of the controller's life.
 */
import type { Backend } from "@/core/backend/Backend";
import { BackendResource } from "@/core/backend/BackendResource";
import type { LoadStatus } from "@/core/backend/LoadStatus";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { UserSessionController } from "@/features/auth/UserSessionController";
import { type BalanceDetailEntry, readBalanceDetails } from "./BalanceDetailEntry";

const buildBalanceDetailsRequest = (documentId: number) => ({
  command: "get_client_balance_details",
  params: { document_id: documentId },
  rid: "GET_CLIENT_BALANCE_DETAILS",
});

/** The movements that one entry of the balance history sums up. */
export class BalanceDetailsController extends ChangeNotifier {
  private documentId = 0;
  private hasPlayerLeft = false;
  private readonly answer: BackendResource<readonly BalanceDetailEntry[]>;

  constructor(
    backend: Backend,
    private readonly session: Pick<UserSessionController, "follow">,
  ) {
    super();
    this.answer = new BackendResource<readonly BalanceDetailEntry[]>(
      backend,
      () => buildBalanceDetailsRequest(this.documentId),
      ({ data }) => readBalanceDetails(data.details),
      [],
    );
    this.include(this.answer);
  }

  /** "loaded" after a logout: the entry was the former player's, so nothing more will load. */
  get status(): LoadStatus {
    return this.hasPlayerLeft ? "loaded" : this.answer.status;
  }

  get details() {
    return this.answer.value;
  }

  start(documentId: number) {
    this.documentId = documentId;
    this.own(this.session.follow({ onLogout: () => this.forget() }));
    this.load();
  }

  readonly load = () => this.answer.load();

  private forget() {
    // Set before the clearing, so that whoever reads the status because of it already gets
    // "loaded". Nothing sets it back to false, so a later `load` on this controller can't show up
    // in the status either.
    this.hasPlayerLeft = true;
    this.answer.clear();
  }
}
