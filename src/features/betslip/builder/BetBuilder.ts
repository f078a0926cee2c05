import { isNativeDudBuilderSport } from "@/core/sport/dudBuilders";
import { BetslipPart } from "../BetslipPart";
import type { BetslipSelection } from "../BetslipSelection";
import type { DudBuilderMatches } from "../cards/dudBuilderGroups";
import { groupSelectionsByMatch } from "../selections/groupSelectionsByMatch";
import { MatchPrice } from "./MatchPrice";

/** Outcomes of one game that the backend combines at a price of its own. */
export class BetBuilder extends BetslipPart {
  /** What they pay together. The cards follow it. */
  matches: DudBuilderMatches = new Map();
  private readonly prices = new Map<number, MatchPrice>();

  override start() {
    const { picks, backend } = this.betslip;
    this.own(picks.addListener(() => this.follow()));
    this.own(backend.answers.listen(({ rid }) => rid === "RECONNECT" && this.refresh()));
  }

  /** What became of the question for a game's price, while there is one. */
  find(gameId: number): MatchPrice | undefined {
    return this.prices.get(gameId);
  }

  private follow() {
    const groups = groupSelectionsByMatch(this.betslip.selections);
    const gone = [...this.prices.keys()].filter((gameId) => !groups.has(gameId));
    for (const gameId of gone) this.forget(gameId);
    for (const [gameId, picks] of groups) {
      const price = this.prices.get(gameId) ?? (canBuild(picks) && this.add(gameId));
      if (price) price.follow(picks);
    }
    if (gone.length > 0) this.update();
  }

  private add(gameId: number): MatchPrice {
    const price = new MatchPrice(this.betslip.backend, gameId);
    this.prices.set(gameId, price);
    this.own(() => price.dispose(), gameId);
    price.addListener(() => this.update());
    return price;
  }

  private forget(gameId: number) {
    this.prices.delete(gameId);
    this.own(() => {}, gameId);
  }

  private refresh() {
    for (const price of this.prices.values()) price.refresh();
  }

  private update() {
    const matches = [...this.prices].map(([gameId, { odds, legs }]) => {
      return [gameId, { odds, eventIds: legs.map(({ eventId }) => eventId) }] as const;
    });
    this.matches = new Map(matches.filter(([, { eventIds }]) => eventIds.length > 1));
    this.notify();
  }
}

/** Until the backend has told of all of them, nobody knows whether they combine by themselves. */
const canBuild = (picks: readonly BetslipSelection[]): boolean =>
  picks.every(
    ({ isLoaded, sportId, eventType }) =>
      isLoaded && eventType === "regular" && isNativeDudBuilderSport(sportId ?? 0),
  );
