import type { AuxiliarySocket } from "@/core/backend/AuxiliarySocket";
import { isMap } from "@/core/backend/isMap";
import type { Json, JsonMap } from "@/core/backend/protocol";
import { isDudInsightsEnabled } from "@/core/config/isDudInsightsEnabled";
import { isDudInsightsEnabledForLive } from "@/core/config/isDudInsightsEnabledForLive";
import { siteConfig } from "@/core/config/siteConfig";
import { log } from "@/core/diagnostics/log";
import { HttpError } from "@/core/http/HttpError";
import { httpGetJson } from "@/core/http/httpGetJson";
import type { GameFields } from "@/core/sport/GameModel";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";

type Ids = ReadonlySet<number>;

/** Knows the games for which an outside service has hints. */
export class DudInsightsController extends ChangeNotifier {
  availableIds: Ids = new Set();
  private prematchIds: Ids = new Set();
  private liveIds: Ids = new Set();

  constructor(private readonly feed: Pick<AuxiliarySocket, "answers" | "send">) {
    super();
  }

  start() {
    if (!isDudInsightsEnabled()) return;
    if (isDudInsightsEnabledForLive()) this.followLiveGames();
    const request = new AbortController();
    this.own(() => request.abort());
    void this.loadPrematchGames(request.signal);
  }

  /** Whether players get hints for this game now. */
  shouldShowDudInsights({ id, isLive }: Pick<GameFields, "id" | "isLive">): boolean {
    const isOn = isLive ? isDudInsightsEnabledForLive() : isDudInsightsEnabled();
    return isOn && this.availableIds.has(id);
  }

  private followLiveGames() {
    this.own(this.feed.answers.listen((message) => this.onMessage(message)));
    this.own(() => this.feed.send({ ...liveGames, action: "unsubscribe" }));
    this.subscribe();
  }

  private subscribe() {
    this.feed.send({ ...liveGames, action: "subscribe" });
  }

  private onMessage(message: Json) {
    if (!isMap(message) || "error" in message) return;
    if (message.reconnect === true) return this.subscribe();
    if (!Array.isArray(message.match_ids)) return;
    // Each message names all games that are covered at this moment.
    const ids = readIds(message.match_ids);
    if (ids.size === this.liveIds.size && [...ids].every((id) => this.liveIds.has(id))) return;
    this.liveIds = ids;
    this.show();
  }

  private async loadPrematchGames(signal: AbortSignal) {
    const ids = await fetchPrematchIds(signal);
    if (signal.aborted) return;
    this.prematchIds = ids;
    this.show();
  }

  private show() {
    this.availableIds = new Set([...this.prematchIds, ...this.liveIds]);
    note("ids", `${this.prematchIds.size} upcoming and ${this.liveIds.size} live games`);
    this.notify();
  }
}

const liveGames: JsonMap = { subscription_type: "events_list" };

/** Without an answer no game has hints: players miss nothing that they know of. */
async function fetchPrematchIds(signal: AbortSignal): Promise<Ids> {
  const { features, partner } = siteConfig();
  const url = `${features.dudInsight.url}/prematch/matches_with_hints`;
  try {
    const { data } = await httpGetJson(url, { query: { partner_id: partner.id }, signal });
    if (isMap(data) && Array.isArray(data.match_ids)) return readIds(data.match_ids);
    note("prematch", "invalid response: expected HTTP 200 with a match_ids list");
  } catch (error) {
    const hasNone = error instanceof HttpError && error.status === 404;
    if (!signal.aborted) note("prematch", hasNone ? "no matches with hints" : `failed: ${error}`);
  }
  return new Set();
}

/** The service writes some of them as texts. */
const readIds = (list: readonly Json[]): Ids =>
  new Set(
    list
      .filter((id) => typeof id === "number" || (typeof id === "string" && /^\d+$/.test(id)))
      .map(Number)
      .filter((id) => Number.isSafeInteger(id) && id > 0),
  );

const note = (part: "ids" | "prematch", text: string) => log(`DudInsights][${part}`, text);
