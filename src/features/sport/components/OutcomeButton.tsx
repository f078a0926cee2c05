import { memo } from "react";
import { useOddsFormatter } from "@/core/formats/useOddsFormatter";
import { translate } from "@/core/localization/translate";
import type { EventModel } from "@/core/sport/EventModel";
import { isOffered } from "@/core/sport/isOffered";
import { hasSameValues } from "@/core/state/hasSameValues";
import { useController } from "@/core/state/useController";
import { BetslipController } from "@/features/betslip/BetslipController";
import { ensurePriceAnnounced } from "@/ui_kit/buttons/ensurePriceAnnounced";
import { taps } from "@/ui_kit/buttons/taps";
import { usePressInValue } from "@/ui_kit/buttons/usePressInValue";
import { CardOddsButton } from "@/ui_kit/odds/CardOddsButton";
import { MarketOddsButton } from "@/ui_kit/odds/MarketOddsButton";
import { useBoost } from "./useBoost";
import { useDrawnPrice } from "./useDrawnPrice";

interface Props {
  readonly event: EventModel;
  /** Without one the price stands in the middle. */
  readonly name?: string;
  /** Whose price it is, where only a row beside it says so to those who see it. */
  readonly owner?: string;
  readonly isLocked: boolean;
  /** Its game is being played: some prices are raised only then, or only before. */
  readonly isLive?: boolean;
  /** On a game card or a picture, or as a cell of a market. */
  readonly place?: "card" | "banner" | "market";
  /** The page or the list around it, for the statistics. */
  readonly source: string;
  /** What stands after the name, in a market: "(2.5)". */
  readonly line?: string;
  /** The last one of a market's row. */
  readonly isLast?: boolean;
}

/** The price of an outcome. A tap picks it for the betslip, a second one takes it back. */
export const OutcomeButton = memo(function OutcomeButton({
  event,
  name,
  owner,
  isLocked,
  isLive = false,
  place = "card",
  source,
  line,
  isLast,
}: Props) {
  const odds = useOddsFormatter();
  const betslip = useController(BetslipController);
  // A runner's price of now and its starting price are two prices of one outcome.
  const isSelected = useController(
    BetslipController,
    ({ picks }) => picks.find(event.id)?.eventType === event.eventType,
  );
  const boost = useBoost(event, isLive, odds);
  // With quick bet on, a tap bets: on what the finger came down on, at that price. Until it leaves,
  // the button may have another outcome: rows are used again, and the lines of live markets move.
  const pressed = usePressInValue(event);
  const { move, changedAt } = useDrawnPrice(event);
  const { id: eventId, price } = event;
  const hasStartingPrice = price <= 0 && event.isStartingPriceEnabled;
  const priceText = hasStartingPrice ? translate("SPORT.DUD_TYPE.SP.TITLE") : odds.format(price);
  const common = {
    eventId,
    name,
    owner,
    price: priceText,
    move,
    ...boost,
    selection: isSelected ? "selected" : "unselected",
    isLocked: isLocked || !isOffered(event),
    onPressIn: pressed.take,
    onTap() {
      if (betslip.quick.isOn && taps.isStray) return;
      if (betslip.quick.isOn && changedAt !== undefined) {
        const outcome = [owner, name, line, priceText].filter(Boolean).join(" ");
        const text = translate("ODDS.CHANGED", { outcome });
        if (!ensurePriceAnnounced({ id: event.id, price: event.price, text, changedAt })) return;
      }
      const { id: eventId, marketId, gameId, price, ...aimed } = pressed.read();
      const { eventType, typeId, homeValue, awayValue } = aimed;
      betslip.toggleSelection({
        ...{ eventId, marketId, gameId, price, eventType },
        ...{ typeId, homeValue, awayValue, source },
      });
    },
  } as const;
  if (place === "market") return <MarketOddsButton {...common} line={line} isLast={isLast} />;
  return <CardOddsButton {...common} isOnBanner={place === "banner"} />;
}, hasSameLook);

/** How the last push marked the price isn't drawn. */
function hasSameLook({ event, ...others }: Props, { event: next, ...nextOthers }: Props) {
  return (
    hasSameValues(others, nextOthers) && hasSameValues({ ...event, status: next.status }, next)
  );
}
