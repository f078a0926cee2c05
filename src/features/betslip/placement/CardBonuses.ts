import type { LoadStatus } from "@/core/backend/LoadStatus";
import type { Command } from "@/core/backend/protocol";
import { dudTypes } from "@/core/bets/dudTypes";
import { currentUserId } from "@/core/session/currentUserId";
import { isSameList } from "@/core/state/isSameList";
import { after } from "@/core/time/timers";
import type { BonusesController } from "@/features/rewards/BonusesController";
import { BetslipPart } from "../BetslipPart";
import { selectionOdds } from "../BetslipSelection";
import type { BonusItem } from "../cards/bonusItems";
import { type DudCard, withSwitchers } from "../cards/DudCard";
import { chosenBonusItem, type SwitcherParameterModel, switchedOff } from "../cards/switchers";
import { readBonusItems } from "./readBonusItems";

/** Throttles: picks and their data arrive in bursts, so the cards are checked at most every 300 ms. */
const burst = 300;

/** Finds out which free bets and boosts the player may use on each card. */
export class CardBonuses extends BetslipPart {
  /** The bet for which each card's bonuses were last requested, by card id. */
  private readonly asked = new Map<string, string>();
  /** Ids of bonuses that can't be used any more: used for a bet, sold or expired. */
  private readonly used = new Set<number>();
  private isWaiting = false;
  /**
   * Cards whose request the backend refused. It's repeated when the player's bonuses have been reloaded.
   */
  private readonly refused = new Set<string>();
  private lists?: Pick<BonusesController, "sportBonuses">;
  private status: LoadStatus = "init";
  /** The player's bonuses as last loaded; `undefined` before that. */
  private held?: BonusesController["sportBonuses"]["value"];

  override start() {
    this.own(this.betslip.cards.addListener(() => this.askSoon()));
    this.own(this.betslip.addListener(() => this.betslip.context.isLoggedIn || this.asked.clear()));
  }

  /**
   * Call it when the player's bonuses change: claimed ones are offered on the cards, sold or cancelled
   * ones disappear.
   */
  followBonuses(lists: Pick<BonusesController, "sportBonuses">) {
    this.lists = lists;
    const { status, value } = lists.sportBonuses;
    const wasReloaded = status === "loaded" && this.status !== "loaded";
    this.status = status;
    if (status === "init") this.held = undefined;
    if (!wasReloaded) return;
    for (const cardId of this.refused) this.asked.delete(cardId);
    this.refused.clear();
    if (this.held && value !== this.held) {
      const ids = new Set(value.map(({ id }) => id));
      for (const { id } of this.held) if (!ids.has(id)) this.used.add(id);
      this.asked.clear();
    }
    this.held = value;
    this.askSoon();
  }

  /** Marks the bonuses of placed cards as used, and requests those for the remaining cards again. */
  onPlaced(cards: readonly DudCard[]) {
    for (const card of cards) {
      const bonus = chosenBonusItem(card);
      if (bonus) this.used.add(bonus.id);
    }
    if (cards.some(chosenBonusItem)) this.lists?.sportBonuses.load();
    this.asked.clear();
    this.askSoon();
  }

  /**
   * A chosen free bet may have expired, or been used on another phone. Boosts stay until the player
   * switches them off: the next tap would bet without.
   */
  onRefused(cards: readonly DudCard[]) {
    if (!cards.some((card) => chosenBonusItem(card)?.switcher === "freeDudSwitcher")) return;
    this.lists?.sportBonuses.load();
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
      // With the player's id, since each account has its own bonuses.
      const bet = `${context.playerId} ${nameBet(card)}`;
      if (this.asked.get(card.id) !== bet) this.ask(card, bet, context.playerId);
    }
  }

  private ask(card: DudCard, bet: string, playerId: string) {
    this.asked.set(card.id, bet);
    const dispose = this.own(
      this.betslip.backend.request(buildBonusRequest(card), (outcome) => {
        dispose();
        if (this.asked.get(card.id) !== bet || playerId !== currentUserId()) return;
        if (outcome.status === "answered") {
          this.offer(card.id, readBonusItems(outcome.answer.data.details));
        } else if (outcome.status === "refused") {
          this.refused.add(card.id);
        } else {
          this.asked.delete(card.id);
          if (outcome.status === "lost") this.askSoon();
        }
      }),
    );
  }

  private offer(cardId: string, items: readonly BonusItem[]) {
    const { cards } = this.betslip;
    const card = cards.find(cardId);
    if (!card) return;
    // An empty answer leaves the card's former offer in place, so used and expired bonuses are removed
    // here.
    const isGone = ({ id, expirationDate }: BonusItem) =>
      !items.some((item) => item.id === id) &&
      (this.used.has(id) || expirationDate * 1000 <= Date.now());
    const left = card.switchers.flatMap((state) => withoutBonuses(state, isGone));
    if (!isSameList(left, card.switchers)) {
      // The stake was typed for a boost that is gone: it mustn't be bet without.
      const isUnboosted = chosenBonusItem(card) && !chosenBonusItem({ switchers: left });
      cards.replaceCard(withSwitchers(isUnboosted ? { ...card, stake: "" } : card, left));
    }
    cards.offerBonuses(cardId, items);
  }
}

/**
 * Removes the bonuses that are gone. Returns the same object if there are none, and an empty list if all
 * are gone.
 */
function withoutBonuses(
  state: SwitcherParameterModel,
  isGone: (item: BonusItem) => boolean,
): SwitcherParameterModel | readonly [] {
  const { child } = state;
  if (!child) return state;
  const selections = child.selections.filter((item) => !isGone(item));
  if (selections.length === 0) return [];
  if (child.selectedItem && isGone(child.selectedItem)) {
    return { ...switchedOff(state), child: { selections } };
  }
  const isSame = selections.length === child.selections.length;
  return isSame ? state : { ...state, child: { ...child, selections } };
}

/** Identifies a bet. Without its prices: each price push would cause another request. */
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
