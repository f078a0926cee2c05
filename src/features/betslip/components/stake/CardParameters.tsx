import { useMemo } from "react";
import { StyleSheet, View } from "react-native";
import { siteConfig } from "@/core/config/siteConfig";
import type { DudCard } from "../../cards/DudCard";
import { isSwitchOn } from "../../cards/switchers";
import { MoneyBlock } from "../money/MoneyBlock";
import { CardStakeField } from "./CardStakeField";
import { CardSwitchers } from "./CardSwitchers";
import { CounterOfferField } from "./CounterOfferField";
import { SelectionsProblem } from "./SelectionsProblem";
import { SubscribeNotificationsBanner } from "./SubscribeNotificationsBanner";

interface Props {
  readonly card: DudCard;
  /**
   * Whether the card is on the small sheet for a single bet, which shows switchers only if the site
   * wants them.
   */
  readonly isQuick?: boolean;
}

/**
 * The lower part of a bet's card: stake field, sums, switchers, notifications, and the field for a
 * counter offer.
 */
export function CardParameters({ card, isQuick = false }: Props) {
  const { id, type, selections } = card;
  const hasSwitchers = !isQuick || siteConfig().bettingOptions.couponTabs.settings.showBonuses;
  const [selection] = selections;
  const { enabled, options } = siteConfig().features.subscribeNotifications;
  const hasBell = enabled && options.betslip.enabled;
  const games = selections.map(({ gameId }) => gameId).join();
  // Stable while only prices change, so that `SubscribeNotificationsBanner` doesn't re-render.
  const gameIds = useMemo(() => [...new Set(games.split(",").map(Number))], [games]);
  return (
    <>
      {/* Stake and sums come first, since every bet needs them: on small phones the rest may be off the screen. */}
      <View style={styles.money}>
        <View style={styles.fields}>
          {!isSwitchOn(card, "freeDudSwitcher") && <CardStakeField card={card} />}
          {/* The row of a single outcome shows its own problem. */}
          {type !== "single" && <SelectionsProblem card={card} isInSlip />}
        </View>
        <MoneyBlock card={card} />
      </View>
      <View style={styles.choices}>
        {hasSwitchers && <CardSwitchers cardId={id} switchers={card.switchers} />}
        {hasBell && <SubscribeNotificationsBanner gameIds={gameIds} />}
        {type === "single" && selection && isSwitchOn(card, "counterOfferSwitcher") && (
          <View style={styles.offer}>
            <CounterOfferField cardId={id} selection={selection} />
          </View>
        )}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  money: { gap: 8, paddingBottom: 8 },
  fields: { gap: 8, paddingHorizontal: 8 },
  // Lets the bet's bottom divider cover that of the last row.
  choices: { marginBottom: -1 },
  offer: { paddingHorizontal: 8, paddingBottom: 8 },
});
