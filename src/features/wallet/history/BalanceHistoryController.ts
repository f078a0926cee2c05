/*
 * Loads the player's balance movements, narrowed by kind, category and period, and also the kinds
 * that the filter can offer. These are two separate resources: the base class holds the movements,
 * this class the kinds. Watching, resuming and forgetting therefore extend the base methods, so
 * that both resources go through the same steps.
 */
import type { Backend } from "@/core/backend/Backend";
import { BackendResource } from "@/core/backend/BackendResource";
import type { Command, JsonObject } from "@/core/backend/protocol";
import { lenientList } from "@/core/parsing/readLenient";
import { at, integer, list, optional, strippedText } from "@/core/parsing/schemas";
import { combineDisposers } from "@/core/state/combineDisposers";
import type { Disposer } from "@/core/state/Disposer";
import type { PaymentSession } from "../payments/PlayerPayments";
import { type BalanceHistoryEntry, readBalanceHistory } from "./BalanceHistoryEntry";
import {
  allDocumentTypes,
  type BalanceDocumentType,
  type BalanceHistoryFilterValue,
} from "./BalanceHistoryFilterValue";
import { timesOf } from "./HistoryPeriod";
import { PlayerHistory, refreshMissing } from "./PlayerHistory";

const documentTypesRequest: Command = {
  command: "get_partner_document_types",
  params: { filter_id: 1 },
  rid: "GET_BALANCE_HISTORY_TYPES",
};

const readDocumentTypes = lenientList(
  list({
    name: at("DocumentTypeName", strippedText()),
    id: at("DocumentTypeId", optional(integer())),
  }),
);

function readAllDocumentTypes({ details }: JsonObject): readonly BalanceDocumentType[] {
  const found = Array.isArray(details) ? readDocumentTypes(details, "document types") : [];
  // The entry for all kinds comes first even if the backend sends no list. Kinds without a name
  // are dropped: "Bet", "" and "Win" give all kinds, Bet and Win.
  return [allDocumentTypes, ...found.filter(({ name }) => name !== "")];
}

/** Every movement of the player's money. */
export class BalanceHistoryController extends PlayerHistory<
  BalanceHistoryEntry,
  BalanceHistoryFilterValue
> {
  private readonly types: BackendResource<readonly BalanceDocumentType[]>;

  constructor(backend: Backend, session: PaymentSession) {
    super(backend, session);
    this.types = new BackendResource<readonly BalanceDocumentType[]>(
      backend,
      documentTypesRequest,
      ({ data }) => readAllDocumentTypes(data),
      [allDocumentTypes],
    );
    this.include(this.types);
  }

  /**
   * The kinds of movement by which players can filter, such as deposits. The first one stands for all
   * kinds.
   */
  get documentTypes() {
    return this.types.value;
  }

  override watch(): Disposer {
    return combineDisposers(super.watch(), this.types.watch());
  }

  /**
   * A field like this is set only after the base constructor has returned. That works because the
   * base class looks it up inside a closure instead of reading it during construction.
   */
  protected buildRequest = buildBalanceHistoryRequest;

  protected read = ({ details }: JsonObject) => readBalanceHistory(details);

  protected override resume() {
    super.resume();
    refreshMissing(this.types);
  }

  protected override forget() {
    this.types.clear();
    super.forget();
  }
}

export function buildBalanceHistoryRequest(filter?: BalanceHistoryFilterValue): Command {
  const rid = "GET_BALANCE_HISTORY";
  const command = "balance_history_v2";
  // Without a filter, the request covers all kinds and categories, and `timesOf` falls back to one
  // day, 86,400 seconds.
  if (!filter) {
    const where = { type: "all", activeElement: "all", time_shift: 4, ...timesOf() };
    return { command, params: { where }, rid };
  }
  const { documentType, category, period } = filter;
  // A kind with id 5 sends 5, and the entry for all kinds, which has no id, sends "all". If the
  // filter has no kind at all, `type` stays undefined.
  const where = {
    ...timesOf(period),
    type: documentType && (documentType.id ?? "all"),
    activeElement: category?.code,
  };
  const product = category?.code === "casino" ? "Casino" : undefined;
  return { command, params: { product, where }, rid };
}
