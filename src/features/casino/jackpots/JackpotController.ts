import type { AuxiliarySocket } from "@/core/backend/AuxiliarySocket";
import { isMap } from "@/core/backend/isMap";
import type { Json, JsonMap } from "@/core/backend/protocol";
import { siteConfig } from "@/core/config/siteConfig";
import { currentCurrency } from "@/core/session/currentCurrency";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { type Jackpot, readJackpot } from "./Jackpot";

type JackpotFeed = Pick<AuxiliarySocket, "answers" | "send">;

/** The jackpots that a feed of its own keeps current: for now, that of the charity. */
export class JackpotController extends ChangeNotifier {
  /**
   * By their ids, in the feed's order. Undefined are those of which nothing has come yet, and all
   * until the feed has told which there are, or can't be reached.
   */
  weCareJackpots?: ReadonlyMap<number, Jackpot | undefined>;

  constructor(private readonly feed: JackpotFeed) {
    super();
  }

  start() {
    this.own(this.feed.answers.listen((message) => this.onMessage(message)));
    this.loadJackpots();
  }

  loadJackpots() {
    this.send("getjackpots", "GET_JECKPOTS_WE_CARE", { SourceId: 11 });
  }

  private onMessage(message: Json) {
    if (!isMap(message)) return;
    const { RequestId: name, Status: status, Data: data } = message;
    const isAnswer = status !== 0;
    if (name === "RECONNECT") this.loadJackpots();
    else if (name === "GET_JECKPOTS_WE_CARE") {
      if (isAnswer && Array.isArray(data)) this.follow(data);
      else if (!this.weCareJackpots) this.follow([]);
    } else if (name === "SUBSCRIBE_JECKPOT" && isAnswer && isMap(data)) this.take(data);
  }

  private follow(found: readonly Json[]) {
    const ids = found.filter((id) => typeof id === "number");
    // What is shown stays until its next amount comes.
    this.weCareJackpots = new Map(ids.map((id) => [id, this.weCareJackpots?.get(id)]));
    this.notify();
    for (const id of ids) {
      this.send("subscribe", "SUBSCRIBE_JECKPOT", { Intensity: 0, JackPotId: id });
    }
  }

  private take(data: JsonMap) {
    const { Id: id } = data;
    if (typeof id !== "number" || !this.weCareJackpots?.has(id)) return;
    this.weCareJackpots = new Map(this.weCareJackpots).set(id, readJackpot(data));
    this.notify();
  }

  private send(command: string, name: string, data: JsonMap) {
    const common = { Currency: currentCurrency(), PartnerId: siteConfig().partner.id };
    this.feed.send({ Command: command, Data: { ...common, ...data }, RequestId: name });
  }
}
