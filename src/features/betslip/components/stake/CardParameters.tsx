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
  /** On the small sheet, which has room for switchers only where the site wants them. */
  readonly isQuick?: boolean;
}

/** All that the player decides about a bet once its outcomes are picked, and what it comes to. */
export function CardParameters({ card, isQuick = false }: Props) {
  const { id, type, selections } = card;
  const hasSwitchers = !isQuick || siteConfig().bettingOptions.couponTabs.settings.showBonuses;
  const [selection] = selections;
  const { enabled, options } = siteConfig().features.subscribeNotifications;
  const hasBell = enabled && options.betslip.enabled;
  const games = selections.map(({ gameId }) => gameId).join();
  // Prices move, but the games stay: the bell isn't drawn anew.
  const gameIds = useMemo(() => [...new Set(games.split(",").map(Number))], [games]);
  return (
    <>
      {/* First what every bet needs: on small phones the rest may lie below the screen. */}
      <View style={styles.money}>
        <View style={styles.fields}>
          {!isSwitchOn(card, "freeDudSwitcher") && <CardStakeField card={card} />}
          {/* A single outcome says itself what is wrong with it. */}
          {type !== "single" && <SelectionsProblem card={card} />}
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
  // The line that ends the bet lies on that of the last row.
  choices: { marginBottom: -1 },
  offer: { paddingHorizontal: 8, paddingBottom: 8 },
});
