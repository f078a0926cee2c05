import type { Command, JsonMap } from "@/core/backend/protocol";
import { at, integer, list, optional, text } from "@/core/config/kinds";
import { reportError } from "@/core/diagnostics/reportError";
import type { End } from "@/core/state/End";
import { type BalanceHistoryEntry, readBalanceHistory } from "./BalanceHistoryEntry";
import {
  allDocumentTypes,
  type BalanceDocumentType,
  type BalanceHistoryFilterValue,
} from "./BalanceHistoryFilterValue";
import { timesOf } from "./HistoryPeriod";
import { PlayerHistory } from "./PlayerHistory";

const documentTypesRequest: Command = {
  command: "get_partner_document_types",
  params: { filter_id: 1 },
  rid: "GET_BALANCE_HISTORY_TYPES",
};

const readDocumentTypes = list({
  name: at("DocumentTypeName", text()),
  id: at("DocumentTypeId", optional(integer())),
});

const justAll = [allDocumentTypes];

/** Every movement of the player's money. */
export class BalanceHistoryController extends PlayerHistory<
  BalanceHistoryEntry,
  BalanceHistoryFilterValue
> {
  /** The kinds of movements to choose from; the first stands for all. */
  documentTypes: readonly BalanceDocumentType[] = justAll;

  override start() {
    super.start();
    // A logout, or a break of the connection, may have cost them.
    const load = () => this.loadDocumentTypes();
    this.own(this.backend.answers.listen(({ rid }) => rid === "GETUSERINFO" && load()));
  }

  override watch(): End {
    this.loadDocumentTypes();
    return super.watch();
  }

  protected buildRequest = buildBalanceHistoryRequest;

  protected read = ({ details }: JsonMap) => readBalanceHistory(details);

  protected override forgetPlayer() {
    this.documentTypes = justAll;
    super.forgetPlayer();
  }

  private loadDocumentTypes() {
    if (this.documentTypes !== justAll) return;
    this.own(
      this.backend.ask(documentTypesRequest, (outcome) => {
        if (outcome.status === "answered") this.takeDocumentTypes(outcome.answer.data);
      }),
      "document types",
    );
  }

  private takeDocumentTypes({ details }: JsonMap) {
    try {
      const found = Array.isArray(details) ? readDocumentTypes(details, "document types") : [];
      this.documentTypes = [allDocumentTypes, ...found.filter(({ name }) => name !== "")];
      this.notify();
    } catch (error) {
      reportError(error, "document types");
    }
  }
}

export function buildBalanceHistoryRequest(filter?: BalanceHistoryFilterValue): Command {
  const rid = "GET_BALANCE_HISTORY";
  const command = "balance_history_v2";
  if (!filter) {
    const where = { type: "all", activeElement: "all", time_shift: 4, ...timesOf() };
    return { command, params: { where }, rid };
  }
  const { documentType, category, period } = filter;
  const where = {
    ...timesOf(period),
    type: documentType && (documentType.id ?? "all"),
    activeElement: category?.code,
  };
  const product = category?.code === "casino" ? "Casino" : undefined;
  return { command, params: { product, where }, rid };
}
