import { siteConfig } from "@/core/config/siteConfig";
import type { useOddsFormatter } from "@/core/formats/useOddsFormatter";
import type { EventModel } from "@/core/sport/EventModel";
import { isBoostedSelection } from "@/core/sport/marketHelpers";
import { useController } from "@/core/state/useController";
import { BoostedSelectionsController } from "../featured/BoostedSelectionsController";

/**
 * Whether the price of an outcome is boosted and, if the site shows it, the former price. Some prices
 * are boosted only for live games, or only before.
 */
export function useBoost(
  { id, gameId, price }: Pick<EventModel, "id" | "gameId" | "price">,
  isLive: boolean,
  odds: ReturnType<typeof useOddsFormatter>,
) {
  // Starting prices are never boosted.
  const isBoosted = useController(
    BoostedSelectionsController,
    ({ boostedByGame }) => price > 0 && isBoostedSelection(boostedByGame, id, gameId, isLive),
  );
  const formerPrice =
    isBoosted && showsFormerPrice() ? odds.format(formerPriceOf(price)) : undefined;
  return { isBoosted, formerPrice };
}

const showsFormerPrice = () => siteConfig().bettingOptions.boostedOdds.previousOdd.enabled;

/** Boosts raise the win by a quarter. */
const formerPriceOf = (price: number) => (price - 1) * 0.8 + 1;
