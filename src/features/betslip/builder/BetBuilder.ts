import { onNewSession } from "@/core/backend/sessionEvents";
import { translate } from "@/core/localization/translate";
import { isNativeDudBuilderSport } from "@/core/sport/dudBuilders";
import { BetslipPart } from "../BetslipPart";
import type { BetslipSelection } from "../BetslipSelection";
import type { DudBuilderMatches } from "../cards/dudBuilderGroups";
import { groupSelectionsByMatch } from "../selections/groupSelectionsByMatch";
import { fakeMarketsRequest, readFakeSelections } from "./fakeSelections";
import { MatchPrice } from "./MatchPrice";
import { showDudBuilderError } from "./provider/showDudBuilderResult";

/** The bet builder: combines several outcomes of one game at a price that the backend sets. */
export class BetBuilder extends BetslipPart {
  /** The combined price of each game. The cards follow it. */
  matches: DudBuilderMatches = new Map();
  private readonly prices = new Map<number, MatchPrice>();

  override start() {
    const { picks, backend } = this.betslip;
    this.own(picks.addListener(() => this.follow()));
    this.own(onNewSession(backend, () => this.refresh()));
  }

  /** The combined price of a game, also while it's loading or has failed. */
  find(gameId: number): MatchPrice | undefined {
    return this.prices.get(gameId);
  }

  /**
   * For picks that can only be bet on together with others: adds outcomes that the backend chooses, in
   * place of those from the last call.
   */
  addFakeSelections() {
    const dispose = this.betslip.backend.request(fakeMarketsRequest, (outcome) => {
      if (outcome.status === "answered") this.replaceFakes(readFakeSelections(outcome.answer));
      else if (outcome.status !== "lost") showDudBuilderError(outcome.answer.errorText);
      else showDudBuilderError(translate("USER.USER_ALERTS.NO_ANSWER"));
    });
    this.own(dispose, "fake selections");
  }

  private replaceFakes(found: readonly BetslipSelection[]) {
    const { betslip } = this;
    const known = betslip.selections.filter(({ eventType }) => eventType === "fake");
    for (const fake of found) if (!betslip.isSelected(fake.eventId)) betslip.picks.add(fake);
    const isGone = ({ eventId }: BetslipSelection) =>
      !found.some((fake) => fake.eventId === eventId);
    betslip.takeOut(known.filter(isGone).map(({ eventId }) => eventId));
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
    this.disposeOwned(gameId);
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

/** Waits until all picks have loaded: before that, we can't know whether they need the bet builder. */
const canBuild = (picks: readonly BetslipSelection[]): boolean =>
  picks.every(
    ({ isLoaded, sportId, eventType }) =>
      isLoaded && eventType === "regular" && isNativeDudBuilderSport(sportId ?? 0),
  );
