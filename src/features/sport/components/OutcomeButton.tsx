import { memo } from "react";
import { Keyboard } from "react-native";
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
import { usePriceChange } from "./usePriceChange";

interface Props {
  readonly event: EventModel;
  /** Without a name, the price is centred. */
  readonly name?: string;
  /** For screen readers: the team or runner, if only the row beside the button names it. */
  readonly owner?: string;
  readonly isLocked: boolean;
  /** Whether the game is live: some prices are boosted only then, or only before. */
  readonly isLive?: boolean;
  /** On a game card, on a banner's picture, or as a cell of a market. */
  readonly place?: "card" | "banner" | "market";
  /** The page or list around it, for analytics. */
  readonly source: string;
  /** The handicap or total after the name, in a market: "(2.5)". */
  readonly line?: string;
  /** Whether it's the last cell of a market's row. */
  readonly isLast?: boolean;
}

/** The button with the price of an outcome. A tap adds it to the betslip, a second one removes it. */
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
  const selection = useController(BetslipController, (betslip) => betslip.lookOf(event));
  const boost = useBoost(event, isLive, odds);
  // With quick bet on, a tap places a bet: on the outcome and price under the finger when it came down.
  // The button may show another outcome before it's lifted, since lists recycle rows and live markets
  // replace their lines.
  const pressed = usePressInValue(event);
  const { move, replacedAt, changedAt } = usePriceChange(event);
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
    selection,
    isLocked: isLocked || !isOffered(event),
    onPressIn: pressed.take,
    onTap() {
      // The keyboard covers the bar that says what each tap bets.
      if (betslip.quick.isOn && pressed.wasTyping) {
        // The second half of a double tap comes before anybody has read the bar.
        taps.movedAt = performance.now();
        return Keyboard.dismiss();
      }
      if (betslip.quick.isOn && (taps.isGhostTap || pressed.isBlind(replacedAt))) return;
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

/** Ignores `status`, the direction of the last price change, which isn't rendered from here. */
function hasSameLook({ event, ...others }: Props, { event: next, ...nextOthers }: Props) {
  return (
    hasSameValues(others, nextOthers) && hasSameValues({ ...event, status: next.status }, next)
  );
}
