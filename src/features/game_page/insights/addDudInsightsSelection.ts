import type { Json } from "@/core/backend/protocol";
import { showToast } from "@/core/feedback/showToast";
import { translate } from "@/core/localization/translate";
import { isOffered } from "@/core/sport/isOffered";
import type { BetslipController } from "@/features/betslip/BetslipController";
import type { GameSubscriptionController } from "@/features/sport/event/GameSubscriptionController";

/**
 * Adds the outcome of a hint to the slip, at its current price. Never as a quick bet, since the player
 * has seen the price on a third-party page.
 */
export function addDudInsightsSelection(
  raw: Json | undefined,
  { game, gameId, isLocked }: GameSubscriptionController,
  betslip: BetslipController,
) {
  const [first] = Array.isArray(raw) ? raw : [];
  if (first === undefined) return;
  const event = game?.markets
    .flatMap(({ events }) => events)
    .find(({ id }) => id === Number(first));
  if (!event || !isOffered(event) || isLocked) return showToast(translate("GAME_VIEW.HINT_CLOSED"));
  if (!betslip.mayBet()) return;
  const { id: eventId, marketId, price, eventType, typeId, homeValue, awayValue } = event;
  betslip.addSelection({
    ...{ eventId, gameId, marketId, price, eventType },
    ...{ typeId, homeValue, awayValue, isRecommended: true },
  });
  // Leaves quick bet mode, whose bar would otherwise be shown instead of the betslip.
  betslip.sheet.collapse();
}
