import { Decimal } from "decimal.js";
import type { CustomCorvexAnswer } from "@/core/backend/CustomCorvexAnswer";
import type { Command } from "@/core/backend/protocol";
import { readJsonPath } from "@/core/backend/readJsonPath";
import { dudTypes } from "@/core/bets/dudTypes";
import { BetslipPart } from "../BetslipPart";
import type { DudCard } from "../cards/DudCard";
import { stakeText } from "../cards/stakeText";
import { isSwitchOn } from "../cards/switchers";

/** Finds out the largest stake that the backend takes on a card, and enters it. */
export class MaxStakes extends BetslipPart {
  private readonly loading = new Set<string>();

  isLoading(cardId: string): boolean {
    return this.loading.has(cardId);
  }

  load(cardId: string) {
    const card = this.betslip.cards.find(cardId);
    if (!card || this.isLoading(cardId)) return;
    const request = buildMaxDudRequest(card);
    this.loading.add(cardId);
    const leave = this.own(
      this.betslip.backend.ask(request, (outcome) => {
        leave();
        this.loading.delete(cardId);
        if (outcome.status === "answered") this.enter(cardId, request, outcome.answer);
        this.notify();
      }),
    );
    this.notify();
  }

  private enter(cardId: string, request: Command, answer: CustomCorvexAnswer) {
    const card = this.betslip.cards.find(cardId);
    // Meanwhile the card may have become another bet, with another limit.
    if (!card || !isSameRequest(buildMaxDudRequest(card), request)) return;
    const amount = new Decimal(readJsonPath(answer, ["details", "amount"], "number") ?? 0);
    const { edited, betCount } = card;
    const stake = Decimal.max(0, amount.minus(edited?.cashOutAmount ?? 0)).div(betCount);
    this.betslip.cards.setCardStake(cardId, stakeText(stake));
  }
}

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

const isSameRequest = (one: Command, other: Command) =>
  JSON.stringify(one.params) === JSON.stringify(other.params);
