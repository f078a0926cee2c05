import type { Backend } from "@/core/backend/Backend";
import type { LoadStatus } from "@/core/backend/LoadStatus";
import { reportError } from "@/core/diagnostics/reportError";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { type BalanceDetailEntry, readBalanceDetails } from "./BalanceDetailEntry";

const buildBalanceDetailsRequest = (documentId: number) => ({
  command: "get_client_balance_details",
  params: { document_id: documentId },
  rid: "GET_CLIENT_BALANCE_DETAILS",
});

/** The single movements behind one entry of the history. */
export class BalanceDetailsController extends ChangeNotifier {
  status: LoadStatus = "init";
  details: readonly BalanceDetailEntry[] = [];

  constructor(private readonly backend: Backend) {
    super();
  }

  load(documentId: number) {
    this.change("loading");
    // The next account has no such document.
    const forget = () => this.change("loaded", []);
    this.own(
      this.backend.answers.listen(({ rid }) => rid === "LOGOUT" && forget()),
      "logout",
    );
    this.own(
      this.backend.ask(buildBalanceDetailsRequest(documentId), (outcome) => {
        if (outcome.status !== "answered") return this.change("error");
        try {
          this.change("loaded", readBalanceDetails(outcome.answer.data.details));
        } catch (error) {
          reportError(error, "balance details");
          this.change("error");
        }
      }),
      "load",
    );
  }

  private change(status: LoadStatus, details = this.details) {
    this.status = status;
    this.details = details;
    this.notify();
  }
}
