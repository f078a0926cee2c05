/*
 * Merges two sources of game ids into one set: a single HTTP request for upcoming games and a
 * socket feed for live ones. Each source keeps its own set, so a new live list can replace the old
 * one without losing upcoming games. Whenever either changes, the union is rebuilt and listeners
 * are notified. Requests and subscriptions are tied to the controller's disposal.
 */
import type { AuxiliarySocket } from "@/core/backend/AuxiliarySocket";
import type { Json, JsonObject } from "@/core/backend/protocol";
import { isDudInsightsEnabled } from "@/core/config/isDudInsightsEnabled";
import { isDudInsightsEnabledForLive } from "@/core/config/isDudInsightsEnabledForLive";
import { siteConfig } from "@/core/config/siteConfig";
import { HttpError } from "@/core/http/HttpError";
import { httpGetJson } from "@/core/http/httpGetJson";
import { isJsonObject } from "@/core/parsing/isJsonObject";
import type { GameFields } from "@/core/sport/GameModel";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { formatFacts, logHints } from "../event/insights/logHints";

type Ids = ReadonlySet<number>;

/** Knows which games have betting hints from a third-party service. */
export class DudInsightsController extends ChangeNotifier {
  /**
   * The union of the two sets below. It is replaced, not mutated, so a changed reference means a
   * new result.
   */
  availableIds: Ids = new Set();
  private prematchIds: Ids = new Set();
  private liveIds: Ids = new Set();

  constructor(private readonly feed: Pick<AuxiliarySocket, "answers" | "send">) {
    super();
  }

  start() {
    logHints("ids", `init: enabled=${isDudInsightsEnabled()}`);
    if (!isDudInsightsEnabled()) return;
    if (isDudInsightsEnabledForLive()) this.followLiveGames();
    // Disposal aborts the request, and the same signal later tells the loader to drop its result.
    const request = new AbortController();
    this.own(() => request.abort());
    this.own(() => logHints("ids", `provider disposed: ${this.countGames()}`));
    void this.loadPrematchGames(request.signal);
  }

  /**
   * The game's state only picks the switch to check. The id may come from either source, so a game
   * from the upcoming list still matches once it is live, provided the live switch is on.
   */
  shouldShowDudInsights({ id, isLive }: Pick<GameFields, "id" | "isLive">): boolean {
    const isOn = isLive ? isDudInsightsEnabledForLive() : isDudInsightsEnabled();
    return isOn && this.availableIds.has(id);
  }

  private followLiveGames() {
    // The listener is attached before subscribing, so that no answer can arrive unheard.
    this.own(this.feed.answers.addListener((message) => this.onMessage(message)));
    this.own(() => this.feed.send({ ...liveGames, action: "unsubscribe" }));
    this.subscribe();
  }

  private subscribe() {
    logHints("ids", "subscribing to live events_list");
    this.feed.send({ ...liveGames, action: "subscribe" });
  }

  private onMessage(message: Json) {
    if (!isJsonObject(message) || "error" in message) {
      return logHints("ids", `live message ignored: error=${isJsonObject(message)}`);
    }
    // The subscription has to be requested again after a reconnect. The known live ids stay until
    // the next list arrives, so hints don't vanish in between.
    if (message.reconnect === true) {
      logHints("ids", `reconnect: retaining ${this.liveIds.size} live IDs`);
      return this.subscribe();
    }
    if (!Array.isArray(message.match_ids)) {
      return logHints("ids", `ignored live message: match_ids type=${typeof message.match_ids}`);
    }
    // Each message holds the complete list of live games with hints.
    const ids = readIds(message.match_ids);
    // With 12 and 7 known, a message with 7 and 9 adds 9 and removes 12. If both differences are
    // empty, the sets are equal whatever their order, and listeners are left alone.
    const added = [...ids].filter((id) => !this.liveIds.has(id));
    const removed = [...this.liveIds].filter((id) => !ids.has(id));
    const counts = { previous: this.liveIds.size, received: ids.size, added: added.length };
    const gone = { removed: removed.length, removedSample: `[${removed.slice(0, 20)}]` };
    logHints("ids", `live snapshot: ${formatFacts({ ...counts, ...gone })}`);
    if (added.length + removed.length === 0) return;
    this.liveIds = ids;
    this.show("live IDs updated");
  }

  private async loadPrematchGames(signal: AbortSignal) {
    logHints("ids", "loading prematch IDs");
    const ids = await fetchPrematchIds(signal);
    // An aborted request ends in an empty set rather than an exception, so without this check a
    // disposed controller would still store it and notify.
    if (signal.aborted) return logHints("ids", "prematch response ignored: provider disposed");
    this.prematchIds = ids;
    this.show("prematch loaded");
  }

  private show(reason: string) {
    // The union comes before the notification, because listeners read it. An id in both sets
    // counts once, so the logged total can be smaller than the sum of the two.
    this.availableIds = new Set([...this.prematchIds, ...this.liveIds]);
    logHints("ids", `${reason}: ${this.countGames()}; notifying listeners`);
    this.notify();
  }

  private countGames(): string {
    const { availableIds, prematchIds, liveIds } = this;
    return formatFacts({
      prematch: prematchIds.size,
      live: liveIds.size,
      total: availableIds.size,
    });
  }
}

const liveGames: JsonObject = { subscription_type: "events_list" };

/** Returns an empty set if the request fails: players won't miss the hints. */
async function fetchPrematchIds(signal: AbortSignal): Promise<Ids> {
  const { features, partner } = siteConfig();
  const url = `${features.dudInsight.url}/prematch/matches_with_hints`;
  const start = Date.now();
  const note = (text: string) => logHints("prematch", `${text}, elapsedMs=${Date.now() - start}`);
  logHints("prematch", `GET ${formatFacts({ url, partnerId: partner.id })}`);
  try {
    const { data } = await httpGetJson(url, { query: { partner_id: partner.id }, signal });
    if (isJsonObject(data) && Array.isArray(data.match_ids)) {
      // Digit strings become numbers, and zero, negative, unsafe or repeated ids are dropped. The
      // log therefore shows the raw length next to the number of valid ids.
      const ids = readIds(data.match_ids);
      const [received, sample] = [data.match_ids.length, `[${[...ids].slice(0, 5)}]`];
      note(formatFacts({ received, uniqueValid: ids.size, sample }));
      return ids;
    }
    note("invalid response: expected HTTP 200 with a match_ids list");
  } catch (error) {
    const status = error instanceof HttpError ? error.status : undefined;
    // A 404 is logged as an ordinary "nothing available" answer. An abort is not logged as a
    // failure, since disposal causes it.
    if (status === 404) note("no matches with hints");
    else if (!signal.aborted) note(`request failed, ${formatFacts({ status, error })}`);
  }
  // Reached after an invalid body as well as after a caught error.
  return new Set();
}

/** The service sends some ids as strings. */
const readIds = (list: readonly Json[]): Ids =>
  new Set(
    list
      .filter((id) => typeof id === "number" || (typeof id === "string" && /^\d+$/.test(id)))
      .map(Number)
      .filter((id) => Number.isSafeInteger(id) && id > 0),
  );
