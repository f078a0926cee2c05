import type { Command } from "@/core/backend/protocol";
import { dudTypes } from "@/core/bets/dudTypes";
import { currentUserId } from "@/core/session/currentUserId";
import { after } from "@/core/time/timers";
import { BetslipPart } from "../BetslipPart";
import { selectionOdds } from "../BetslipSelection";
import type { BonusItem } from "../cards/bonusItems";
import { type DudCard, withSwitchers } from "../cards/DudCard";
import { chosenBonusItem } from "../cards/switchers";
import { readBonusItems } from "./readBonusItems";

/** Several picks, or the answers to them, come in a burst: the cards that they leave are asked about. */
const burst = 300;

/** Finds out which free bets and boosts the player may use on each card. */
export class CardBonuses extends BetslipPart {
  /** Which bet each card was when it was last asked about. */
  private readonly asked = new Map<string, string>();
  /** Each serves for one bet. */
  private readonly used = new Set<number>();
  private isWaiting = false;

  override start() {
    this.own(this.betslip.cards.addListener(() => this.askSoon()));
    this.own(this.betslip.addListener(() => this.betslip.context.isLoggedIn || this.asked.clear()));
  }

  /** These cards were placed, and what the player has left may be for others. */
  onPlaced(cards: readonly DudCard[]) {
    for (const card of cards) {
      const bonus = chosenBonusItem(card);
      if (bonus) this.used.add(bonus.id);
    }
    this.asked.clear();
    this.askSoon();
  }

  private askSoon() {
    if (this.isWaiting) return;
    this.isWaiting = true;
    const ask = () => {
      this.isWaiting = false;
      this.askForNew();
    };
    this.own(after(burst, ask), "burst");
  }

  private askForNew() {
    const { cards, context, edited } = this.betslip;
    for (const id of this.asked.keys()) if (!cards.find(id)) this.asked.delete(id);
    if (!context.isLoggedIn || !context.isBonusAllowed || edited.state) return;
    for (const card of cards.list) {
      const isKnown = card.selections.every(({ isLoaded }) => isLoaded);
      if (!isKnown || card.selectionsProblem) continue;
      // Each account has bonuses of its own.
      const bet = `${context.playerId} ${nameBet(card)}`;
      if (this.asked.get(card.id) !== bet) this.ask(card, bet, context.playerId);
    }
  }

  private ask(card: DudCard, bet: string, playerId: string) {
    this.asked.set(card.id, bet);
    const leave = this.own(
      this.betslip.backend.ask(buildBonusRequest(card), (outcome) => {
        leave();
        if (this.asked.get(card.id) !== bet || playerId !== currentUserId()) return;
        if (outcome.status === "answered") {
          this.offer(card.id, readBonusItems(outcome.answer.data.details));
        } else if (outcome.status !== "refused") {
          this.asked.delete(card.id);
        }
      }),
    );
  }

  private offer(cardId: string, items: readonly BonusItem[]) {
    const { cards } = this.betslip;
    const card = cards.find(cardId);
    if (!card) return;
    // A card keeps its last offer until there is another. What is used up must go all the same.
    const left = card.switchers.filter(
      ({ child }) => !child?.selections.some(({ id }) => this.used.has(id)),
    );
    if (left.length < card.switchers.length) cards.replaceCard(withSwitchers(card, left));
    cards.offerBonuses(cardId, items);
  }
}

/** Prices don't count: they would make a question of each push. */
const nameBet = ({ type, selections }: DudCard): string =>
  [type, ...selections.map(({ eventId, isLive }) => `${eventId}${isLive ? " live" : ""}`)].join();

const buildBonusRequest = ({ id, type, selections }: DudCard): Command => ({
  command: "get_freebets_for_betslip_v3",
  params: {
    IsLive: selections.some(({ isLive }) => isLive === true),
    Events: selections.map((selection) => ({
      SelectionId: selection.eventId,
      Coeficient: selectionOdds(selection)?.toNumber() ?? -1,
    })),
    Type: dudTypes[type].code,
  },
  rid: `GET_BONUSES_FOR_DUD_ITEM${id}`,
});
