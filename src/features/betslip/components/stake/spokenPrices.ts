import type { OddsFormatter } from "@/core/formats/OddsFormatter";
import { translate } from "@/core/localization/translate";
import { changeModes } from "@/features/settings/UserSettingsController";
import type { SpokenPrice } from "@/ui_kit/buttons/usePriceAnnouncements";
import { selectionOdds } from "../../BetslipSelection";
import { type DudCard, isCardValid } from "../../cards/DudCard";
import { selectionTeams, selectionTitle } from "../selectionTexts";

/**
 * The prices that a tap on the button accepts, for screen readers. Empty if the player accepts any
 * price.
 */
export function spokenPrices(
  cards: readonly DudCard[],
  oddsMode: number,
  odds: OddsFormatter,
): readonly SpokenPrice[] {
  if (oddsMode === changeModes.acceptAny) return [];
  // Keyed by outcome or game, since several bets may be on the same one.
  const prices = new Map<number, SpokenPrice>();
  for (const { selections, matchOdds } of cards.filter(isCardValid)) {
    for (const selection of selections) {
      const { eventId, gameId } = selection;
      const isBuilt = matchOdds.has(gameId);
      const price = isBuilt ? matchOdds.get(gameId) : selectionOdds(selection);
      if (!price) continue;
      const id = isBuilt ? gameId : eventId;
      const name = isBuilt ? selectionTeams(selection) : selectionTitle(selection);
      const text = () =>
        translate("COUPON.PRICE_FELL", {
          name,
          price: isBuilt ? odds.formatTotal(price.toNumber()) : odds.format(price.toNumber()),
        });
      prices.set(id, { id, price, text });
    }
  }
  return [...prices.values()];
}
