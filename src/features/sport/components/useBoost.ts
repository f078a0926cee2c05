import { siteConfig } from "@/core/config/siteConfig";
import type { useOddsFormatter } from "@/core/formats/useOddsFormatter";
import type { EventModel } from "@/core/sport/EventModel";
import { isBoostedSelection } from "@/core/sport/marketHelpers";
import { useController } from "@/core/state/useController";
import { BoostedSelectionsController } from "../featured/BoostedSelectionsController";

/**
 * Whether the price of an outcome is raised and, where the site tells it, what it was before. Some
 * prices are raised only while the game is played, or only before.
 */
export function useBoost(
  { id, gameId, price }: Pick<EventModel, "id" | "gameId" | "price">,
  isLive: boolean,
  odds: ReturnType<typeof useOddsFormatter>,
) {
  // Nobody raises a price that isn't made yet.
  const isBoosted = useController(
    BoostedSelectionsController,
    ({ boostedByGame }) => price > 0 && isBoostedSelection(boostedByGame, id, gameId, isLive),
  );
  const formerPrice =
    isBoosted && showsFormerPrice() ? odds.format(formerPriceOf(price)) : undefined;
  return { isBoosted, formerPrice };
}

const showsFormerPrice = () => siteConfig().bettingOptions.boostedOdds.previousOdd.enabled;

/** Before it was raised, the outcome would have won a fifth less. */
const formerPriceOf = (price: number) => (price - 1) * 0.8 + 1;
