import { awaitLateAnswer } from "@/core/backend/awaitLateAnswer";
import type { Backend } from "@/core/backend/Backend";
import { BackendResource } from "@/core/backend/BackendResource";
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import type { Command } from "@/core/backend/protocol";
import { retryWithBackoff } from "@/core/backend/retryWithBackoff";
import { objectsOf } from "@/core/parsing/listOf";
import { toText } from "@/core/parsing/singleValues";
import { currentUserId } from "@/core/session/currentUserId";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { UserSessionController } from "@/features/auth/UserSessionController";

const optInsRequest = { command: "get_player_opt_ins", rid: "GET_PLAYER_OPT_INS" };

const buildOptInRequest = (code: string): Command => ({
  command: "client_opt_in",
  params: { code },
  rid: "OPT_IN",
});

const buildOptOutRequest = (code: string): Command => ({
  command: "client_opt_out",
  params: { code },
  rid: "OPT_OUT",
});

/**
 * Lets players join and leave promotions. Both are idempotent, so a retry needs no confirmation: the
 * backend's list of joined promotions shows the outcome.
 */
export class PromotionsController extends ChangeNotifier {
  /** Codes of the promotions that the player has joined; `undefined` until loaded. */
  private readonly optIns: BackendResource<ReadonlySet<string> | undefined>;
  /** Codes of the orders whose outcome isn't in the list yet, and whether they have ended. */
  private readonly orders = new Map<string, "underWay" | "ended">();

  constructor(
    private readonly backend: Backend,
    private readonly session: Pick<UserSessionController, "follow">,
  ) {
    super();
    this.optIns = new BackendResource(backend, optInsRequest, readCodes, undefined);
    this.include(this.optIns);
  }

  start() {
    this.own(this.optIns.addListener(() => this.settle()));
    this.own(retryWithBackoff(this.optIns, this.optIns.load));
    this.own(
      this.session.follow({
        onProfile: this.optIns.load,
        onLogout: () => {
          this.orders.clear();
          this.optIns.clear();
        },
      }),
    );
  }

  takesPart(code: string): boolean {
    return this.optIns.value?.has(code) === true;
  }

  /** Whether it's unknown for now if the player takes part. */
  isWaiting(code: string): boolean {
    const { status, value } = this.optIns;
    return this.orders.has(code) || (status === "loading" && value === undefined);
  }

  optIn(code: string) {
    this.order(buildOptInRequest(code), code);
  }

  optOut(code: string) {
    this.order(buildOptOutRequest(code), code);
  }

  private order(request: Command, code: string) {
    this.orders.set(code, "underWay");
    this.notify();
    const playerId = currentUserId();
    const reload = () => {
      if (playerId === currentUserId()) this.optIns.load();
    };
    const dispose = this.backend.request(request, (outcome) => {
      if (playerId === currentUserId()) this.orders.set(code, "ended");
      reload();
      if (outcome.status === "lost") this.awaitLateAnswer(outcome.rid, reload);
    });
    this.own(dispose);
  }

  /** After a timeout, the order may still be carried out: reloads when its answer arrives after all. */
  private awaitLateAnswer(rid: string, reload: () => void) {
    const dispose = this.own(
      awaitLateAnswer(this.backend.answers, rid, () => {
        dispose();
        reload();
      }),
    );
  }

  /** The reloaded list contains the outcome of every order that had ended. */
  private settle() {
    if (this.optIns.status === "loading") return;
    for (const [code, state] of this.orders) if (state === "ended") this.orders.delete(code);
    this.notify();
  }
}

const readCodes = ({ data }: CustomCorvexAnswer): ReadonlySet<string> =>
  new Set(objectsOf(data.details).flatMap(({ Code }) => toText(Code) || []));
