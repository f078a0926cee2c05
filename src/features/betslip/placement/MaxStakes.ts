/*
 * Asks the backend for the highest total of a card and enters it as the stake for one bet. load()
 * keeps the card, the request and the player's id as they were at the start. The answer is entered
 * only if the player and the typed stake are still the same, and enter() then builds the request
 * again to see whether the bet is, too. Listeners are notified when loading starts and when it
 * ends, whatever the outcome.
 */
import { Decimal } from "decimal.js";
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import type { Command } from "@/core/backend/protocol";
import { dudTypes } from "@/core/bets/dudTypes";
import { readJsonPath } from "@/core/parsing/readJsonPath";
import { currentUserId } from "@/core/session/currentUserId";
import { BetslipPart } from "../BetslipPart";
import type { DudCard } from "../cards/DudCard";
import { stakeText } from "../cards/stakeText";
import { isSwitchOn } from "../cards/switchers";
import { findChosenBonus } from "../cards/validateStake";

/** Loads the highest stake that the backend allows for a card, and enters it. */
export class MaxStakes extends BetslipPart {
  /**
   * Ids of cards with an open request. They keep a second tap from sending another one.
   */
  private readonly loading = new Set<string>();

  isLoading(cardId: string): boolean {
    return this.loading.has(cardId);
  }

  load(cardId: string) {
    const card = this.betslip.cards.find(cardId);
    if (!card || this.isLoading(cardId)) return;
    const request = buildMaxDudRequest(card);
    const playerId = currentUserId();
    this.loading.add(cardId);
    const dispose = this.own(
      this.betslip.backend.request(request, (outcome) => {
        dispose();
        this.loading.delete(cardId);
        const isOfThisPlayer = playerId === currentUserId();
        // Don't overwrite what the player has typed since.
        const isWanted = this.betslip.cards.find(cardId)?.stake === card.stake;
        if (outcome.status === "answered" && isOfThisPlayer && isWanted) {
          this.enter(cardId, request, outcome.answer);
        }
        // Stands outside the condition, since a refused or outdated answer ends the loading as
        // well.
        this.notify();
      }),
    );
    this.notify();
  }

  private enter(cardId: string, request: Command, answer: CustomCorvexAnswer) {
    const card = this.betslip.cards.find(cardId);
    // If outcomes were added or removed meanwhile, the card has another limit.
    if (!card || !isSameRequest(buildMaxDudRequest(card), request)) return;
    // Undefined means that there is no limit, but 0 is one, so the check below mustn't be for a
    // falsy value.
    const limit = readJsonPath(answer, ["details", "amount"], "number");
    const { context, cards } = this.betslip;
    const { edited, betCount } = card;
    const bonus = findChosenBonus(context, card);
    // Without a limit of the backend, the balance is the limit. The backend's limit ignores bonus money,
    // so that is checked here.
    const affordable = (bonus ?? context.balance).div(isSwitchOn(card, "eachWaySwitcher") ? 2 : 1);
    // The worth of an edited bet is already part of the limit: 100 with a cash-out of 40 leaves
    // 60, and 30 would leave 0, not -10.
    const allowed =
      limit !== undefined
        ? Decimal.max(0, new Decimal(limit).minus(edited?.cashOutAmount ?? 0))
        : affordable;
    // Only bonus money caps the backend's limit. Without a bonus, the entered stake may exceed the
    // balance.
    const amount = bonus ? Decimal.min(allowed, affordable) : allowed;
    // The amount covers all bets of the card. If it isn't a number, the present stake stays.
    if (!amount.isNaN()) cards.setCardStake(cardId, stakeText(amount.div(betCount)));
  }
}

/**
 * The parameters also serve to recognise the bet later, so whatever the limit depends on belongs
 * in them.
 */
function buildMaxDudRequest(card: DudCard): Command {
  const { id, type, selections, minSize, matchOdds } = card;
  const { code } = dudTypes[type];
  return {
    command: "get_max_dud",
    params: {
      type: code,
      events: selections.map(({ eventId, gameId }) => ({
        event_id: eventId,
        ...(matchOdds.has(gameId) && { dud_builder_match_id: gameId }),
      })),
      each_way: isSwitchOn(card, "eachWaySwitcher"),
      ...(code === dudTypes.system.code && { sys_min_count: minSize }),
    },
    rid: `GET_MAX_DUD${id}`,
  };
}

/**
 * Compares texts, so the same events in another order count as a different bet.
 */
const isSameRequest = (one: Command, other: Command) =>
  JSON.stringify(one.params) === JSON.stringify(other.params);
