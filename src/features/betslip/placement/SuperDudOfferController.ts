import type { Backend } from "@/core/backend/Backend";
import type { JsonObject } from "@/core/backend/protocol";
import { dudStatuses } from "@/core/bets/dudStatuses";
import { isJsonObject } from "@/core/parsing/isJsonObject";
import { asBoolean, asInteger, toText } from "@/core/parsing/singleValues";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import type { UserSessionController } from "@/features/auth/UserSessionController";
import { CounterOffer } from "./CounterOffer";
import { showSuperDudNotice } from "./superDudNotices";

/**
 * Follows the player's super bets. The bookmaker looks at each, and accepts it, turns it down or
 * offers another price and stake: the player's profile tells which, for some time.
 */
export class SuperDudOfferController extends ChangeNotifier {
  /** Those that the app has heard of since the login. Of older ones there is nothing new to tell. */
  private readonly betIds = new Set<string>();
  /** What the profile says of each bet. Its pushes hold only what has changed. */
  private readonly reviews = new Map<string, JsonObject>();

  constructor(
    private readonly backend: Backend,
    private readonly session: Pick<UserSessionController, "follow">,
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

  /** Bets are placed and listed in several places, each with a request of its own. */
  private findSuperDuds({ Data: placed, bets: listed, details }: JsonObject) {
    const history = isJsonObject(details) ? details.bets : undefined;
    for (const bet of [placed, listed, history].flat()) {
      if (!isJsonObject(bet) || !(asBoolean(bet.is_superbet) || asBoolean(bet.is_super_dud)))
        continue;
      const betId = toText(bet.dud_id ?? bet.id);
      if (this.betIds.has(betId)) continue;
      this.betIds.add(betId);
      // After a break, what the bookmaker makes of a bet may be there before the word of the bet itself.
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
      const offer = new CounterOffer(this.backend, review);
      this.own(() => offer.dispose(), betId);
      offer.show();
    }
    this.notify();
  }

  private endOffer(betId: string) {
    this.disposeOwned(betId);
  }
}

/** Another text for each decision, and for each offer; none as long as the bookmaker looks at it. */
function readDecision(review: JsonObject): string | undefined {
  const status = asInteger(review.super_dud_status);
  if (status === -2) return "rejected";
  if (status === 2) return "accepted";
  if (status !== 0 || !asBoolean(review.is_counteroffer)) return undefined;
  return `${review.super_dud_price} for ${review.super_dud_amount}`;
}
