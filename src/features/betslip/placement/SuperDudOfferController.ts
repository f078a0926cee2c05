import type { Backend } from "@/core/backend/Backend";
import type { JsonObject } from "@/core/backend/protocol";
import { dudStatuses } from "@/core/bets/dudStatuses";
import { isJsonObject } from "@/core/parsing/isJsonObject";
import { asBoolean, asInteger, toText } from "@/core/parsing/singleValues";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { UserSessionController } from "@/features/auth/UserSessionController";
import type { PermissibleOddsController } from "@/features/settings/PermissibleOddsController";
import { CounterOffer } from "./CounterOffer";
import { showSuperDudNotice } from "./superDudNotices";

/**
 * Follows the player's super bets: bets above the stake limit, which the bookmaker reviews. He accepts
 * or rejects them, or offers another price and stake. His decision is part of the player's profile for
 * some time.
 */
export class SuperDudOfferController extends ChangeNotifier {
  /** Super bets that have appeared in any answer since the login. For others, no notice is shown. */
  private readonly betIds = new Set<string>();
  /** The profile's entry for each bet, merged from pushes, which hold only what has changed. */
  private readonly reviews = new Map<string, JsonObject>();

  constructor(
    private readonly backend: Backend,
    private readonly session: Pick<UserSessionController, "follow">,
    /** The player's odds format. */
    private readonly odds: Pick<PermissibleOddsController, "formatter">,
  ) {
    super();
  }

  start() {
    this.own(
      this.session.follow({
        onProfile: ({ superDuds }) => this.takeReviews(superDuds),
        onLogout: () => this.forget(),
        onUpdate: ({ superDuds }) => superDuds && this.takeReviews(superDuds),
      }),
    );
    this.own(
      this.backend.answers.addListener(({ error, data }) => !error && this.findSuperDuds(data)),
    );
  }

  private forget() {
    for (const betId of this.betIds) this.endOffer(betId);
    this.betIds.clear();
    this.reviews.clear();
  }

  /** Finds super bets in any answer, since several requests place or list bets. */
  private findSuperDuds({ Data: placed, bets: listed, details }: JsonObject) {
    const history = isJsonObject(details) ? details.bets : undefined;
    for (const bet of [placed, listed, history].flat()) {
      if (!isJsonObject(bet) || !(asBoolean(bet.is_superbet) || asBoolean(bet.is_super_dud)))
        continue;
      const betId = toText(bet.dud_id ?? bet.id);
      if (this.betIds.has(betId)) continue;
      this.betIds.add(betId);
      // After a reconnect, the bookmaker's decision may arrive before the bet itself.
      const review = this.reviews.get(betId);
      const { outcome = dudStatuses.onHold.code } = bet;
      if (review && asInteger(outcome) === dudStatuses.onHold.code) {
        this.tell(betId, review, readDecision(review));
      }
    }
  }

  private takeReviews(changes: JsonObject) {
    for (const [betId, change] of Object.entries(changes)) {
      if (!isJsonObject(change)) continue;
      const known = this.reviews.get(betId) ?? {};
      const review = { ...known, ...change };
      this.reviews.set(betId, review);
      const decision = readDecision(review);
      if (this.betIds.has(betId) && decision !== readDecision(known)) {
        this.tell(betId, review, decision);
      }
    }
  }

  private tell(betId: string, review: JsonObject, decision: string | undefined) {
    this.endOffer(betId);
    if (decision === "accepted" || decision === "rejected") showSuperDudNotice(decision, betId);
    else if (decision) {
      const offer = new CounterOffer(this.backend, this.odds.formatter, review);
      this.own(() => offer.dispose(), betId);
      offer.show();
    }
    this.notify();
  }

  private endOffer(betId: string) {
    this.disposeOwned(betId);
  }
}

/** A text that differs for each decision and each offer; `undefined` while the bet is under review. */
function readDecision(review: JsonObject): string | undefined {
  const status = asInteger(review.super_dud_status);
  if (status === -2) return "rejected";
  if (status === 2) return "accepted";
  if (status !== 0 || !asBoolean(review.is_counteroffer)) return undefined;
  return `${review.super_dud_price} for ${review.super_dud_amount}`;
}
