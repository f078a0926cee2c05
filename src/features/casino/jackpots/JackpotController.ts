import type { AuxiliarySocket } from "@/core/backend/AuxiliarySocket";
import type { Backend } from "@/core/backend/Backend";
import { jackpotFeed } from "@/core/backend/feeds";
import type { LoadStatus } from "@/core/backend/LoadStatus";
import type { Json, JsonObject } from "@/core/backend/protocol";
import { onNewSession } from "@/core/backend/sessionEvents";
import { siteConfig } from "@/core/config/siteConfig";
import { isJsonObject } from "@/core/parsing/isJsonObject";
import { asInteger } from "@/core/parsing/singleValues";
import { currentCurrency } from "@/core/session/currentCurrency";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { Disposer } from "@/core/state/Disposer";
import { isSameList } from "@/core/state/isSameList";
import { after } from "@/core/time/timers";
import type { UserSessionController } from "@/features/auth/UserSessionController";
import { type Jackpot, readExternalJackpot, readJackpot } from "./Jackpot";
import { JackpotGroup, type Jackpots } from "./JackpotGroup";

type JackpotFeed = Pick<AuxiliarySocket, "answers" | "send" | "setPaused">;

/**
 * Throttles updates of the amounts, in ms: rolling digits need a while, and the feed may send a hundred
 * amounts a second.
 */
const growthPause = 1000;

/** In ms. The feed may be unreachable, or send no amount for a jackpot that it lists. */
const timeout = 10_000;

/**
 * Delay in ms before the feed disconnects, after the last request and once no jackpot is on the screen.
 */
const pauseDelay = 10_000;

/**
 * The jackpots, kept current by a feed of their own while any is visible. The feed has no command to
 * unsubscribe, so it's disconnected at other times, and the last amounts stay.
 */
export class JackpotController extends ChangeNotifier {
  /**
   * The site's charity fund, which the feed lists as jackpots. Unset while it's loading; empty if the
   * feed doesn't answer in time.
   */
  weCareJackpots?: Jackpots;
  /** Jackpots of the game providers and the partner's own, by id, as far as their amounts are known. */
  mergedPools: ReadonlyMap<string, Jackpot> = new Map();
  /** The ids of `mergedPools`; the same array until one comes or goes. */
  ids: readonly string[] = [];
  /** The ids of jackpots whose amount isn't 0. */
  runningIds: readonly string[] = [];
  status: LoadStatus = "init";

  private readonly weCare = new JackpotGroup();
  private readonly main = new JackpotGroup();
  private readonly external = new JackpotGroup();
  private isGrowing = false;
  private isWaiting = false;
  private watchers = 0;
  private isPaused = false;
  /** The currency of the last request. */
  private currency = "";

  constructor(
    private readonly feed: JackpotFeed,
    private readonly backend: Pick<Backend, "answers">,
    private readonly session: Pick<UserSessionController, "follow">,
  ) {
    super();
  }

  start() {
    this.own(this.feed.answers.addListener((message) => this.handleJackpotMessage(message)));
    this.own(
      // Requests the jackpots again after each login, in the player's currency: the balances of all
      // their accounts load then.
      this.backend.answers.addListener(({ rid, error }) => {
        if (rid === "GET_CHILDREN_BALANCES" && !error) this.ask();
      }),
    );
    const followCurrency = () => this.currency !== currentCurrency() && this.ask();
    // Guests get their currency with the backend's first session, and the feed may have connected before
    // that: then it's asked again.
    this.own(onNewSession(this.backend, followCurrency));
    this.own(this.session.follow({ onLogout: followCurrency }));
    this.loadJackpots();
  }

  readonly loadJackpots = () => {
    this.isWaiting = true;
    this.own(
      after(timeout, () => this.stopWaiting()),
      "wait",
    );
    this.ask();
  };

  /** Call it while jackpots are visible. Returns a disposer. */
  readonly watch = (): Disposer => {
    this.watchers += 1;
    if (this.isPaused) this.ask();
    // Shows the amounts that arrived while no jackpot was visible.
    else if (this.watchers === 1) this.publish();
    return () => {
      this.watchers -= 1;
      this.pauseSoon();
    };
  };

  private pauseSoon() {
    const pause = () => {
      if (this.watchers === 0) this.setPaused(true);
    };
    this.own(after(pauseDelay, pause), "pause");
  }

  private setPaused(isPaused: boolean) {
    this.isPaused = isPaused;
    this.feed.setPaused(isPaused);
  }

  private ask() {
    this.pauseSoon();
    this.currency = currentCurrency();
    if (jackpotFeed.readUrl()) {
      this.weCare.expect(1);
      this.main.expect(2);
      this.external.expect(1);
      // Once connected, the feed emits `RECONNECT`, which calls this method again.
      if (this.isPaused) this.setPaused(false);
      else this.sendRequests();
    }
    this.publish();
  }

  private sendRequests() {
    this.send("getjackpots", "GET_JECKPOTS_WE_CARE", { SourceId: 11 });
    this.send("getjackpots", "GET_JECKPOTS_MAIN");
    this.send("getjackpots", "GET_JECKPOTS_MAIN", { SourceId: 5 });
    this.send("externaljackpotlist", "GET_EXTERNAL_JECKPOTS");
  }

  private stopWaiting() {
    this.isWaiting = false;
    if (this.status === "loading") {
      this.status = this.main.hasLists && this.external.hasLists ? "loaded" : "error";
    }
    this.publish();
  }

  private handleJackpotMessage(message: Json) {
    if (!isJsonObject(message)) return;
    const { RequestId: name, Status: status, Data } = message;
    const data = asInteger(status) === 0 ? undefined : Data;
    if (name === "RECONNECT") this.ask();
    else if (name === "GET_JECKPOTS_WE_CARE") this.takeIds(this.weCare, data);
    else if (name === "GET_JECKPOTS_MAIN") this.takeIds(this.main, data);
    else if (name === "GET_EXTERNAL_JECKPOTS") this.takeExternal(data);
    else if (name === "SUBSCRIBE_JECKPOT" && isJsonObject(data)) this.update(data);
    else if (name === "SUBSCRIBE_EXTERNAL_JECKPOT" && isJsonObject(data)) this.updateExternal(data);
  }

  private takeIds(group: JackpotGroup, data: Json | undefined) {
    const ids = Array.isArray(data) ? data.flatMap((id) => asInteger(id) ?? []) : undefined;
    group.take(ids && new Map(ids.map((id) => [String(id), undefined])));
    this.publish();
    for (const JackPotId of ids ?? []) {
      this.send("subscribe", "SUBSCRIBE_JECKPOT", { Intensity: 0, JackPotId });
    }
  }

  private takeExternal(data: Json | undefined) {
    const found = Array.isArray(data)
      ? data
          .filter(isJsonObject)
          .flatMap((item) => idsOf(item.JackPotId).map((id) => [id, item] as const))
      : undefined;
    this.external.take(
      found && new Map(found.map(([id, item]) => [id, readExternalJackpot(item)])),
    );
    this.publish();
    if (!found?.length) return;
    const JackPotId = [...this.external.read().keys()];
    this.send("subscribetoexternaljackpot", "SUBSCRIBE_EXTERNAL_JECKPOT", {
      Intensity: 0,
      JackPotId,
    });
  }

  private update(data: JsonObject) {
    const [id] = idsOf(data.Id);
    if (id === undefined) return;
    const read = () => readJackpot(data);
    this.tell([this.weCare.update(id, read), this.main.update(id, read)]);
  }

  private updateExternal(data: JsonObject) {
    // An update names the jackpot by either of its ids.
    const names = idsOf(data.JackPotId, data.UuuId);
    const [id, former] =
      this.external.find((id, { uuid }) => names.includes(id) || names.includes(uuid)) ?? [];
    if (id === undefined || !former) return;
    const read = () => {
      const { amount, currency, pools } = readExternalJackpot(data);
      return { ...former, amount, currency, pools };
    };
    this.tell([this.external.update(id, read)]);
  }

  private tell(changes: readonly ("first" | "next" | undefined)[]) {
    if (changes.includes("first")) return this.publish();
    if (this.isGrowing || this.watchers === 0 || !changes.includes("next")) return;
    this.isGrowing = true;
    this.own(
      after(growthPause, () => this.publish()),
      "growth",
    );
  }

  private publish() {
    this.isGrowing = false;
    const weCare = this.weCare.read();
    const isCharityKnown = weCare.size > 0 || this.weCare.status !== "loading" || !this.isWaiting;
    this.weCareJackpots = isCharityKnown ? weCare : undefined;
    const merged = [...this.external.read(), ...this.main.read()];
    this.mergedPools = new Map(merged.flatMap(([id, jackpot]) => (jackpot ? [[id, jackpot]] : [])));
    this.ids = keep(this.ids, [...this.mergedPools.keys()]);
    const holdsMoney = (id: string) => this.mergedPools.get(id)?.amount.isZero() === false;
    this.runningIds = keep(this.runningIds, this.ids.filter(holdsMoney));
    const found = [this.main.status, this.external.status];
    const status = (["loading", "error"] as const).find((one) => found.includes(one)) ?? "loaded";
    // A reload after a reconnect runs in the background: no "loading".
    if (status !== "loading" || this.isWaiting) this.status = status;
    this.notify();
  }

  private send(command: string, name: string, data: JsonObject = {}) {
    const common = { Currency: currentCurrency(), PartnerId: siteConfig().partner.id };
    this.feed.send({ Command: command, Data: { ...common, ...data }, RequestId: name });
  }
}

const idsOf = (...raw: readonly (Json | undefined)[]): readonly string[] =>
  raw.filter((id) => typeof id === "number" || (typeof id === "string" && id !== "")).map(String);

const keep = (former: readonly string[], next: readonly string[]) =>
  isSameList(next, former) ? former : next;
