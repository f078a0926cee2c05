import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import type { EventModel } from "@/core/sport/EventModel";
import { OutcomeButton } from "@/features/sport/components/OutcomeButton";

interface Props {
  readonly runner: EventModel;
  readonly isLocked: boolean;
}

/** The buttons for the current price and the starting price. The player can pick one of them. */
export function RunnerPrices({ runner, isLocked }: Props) {
  const { name: owner, price, isStartingPriceEnabled } = runner;
  // A price that disappears for a moment keeps its place, so that the other one doesn't move under the
  // finger.
  const [hadPrice, setHadPrice] = useState(price > 0);
  if (price > 0 && !hadPrice) setHadPrice(true);
  const common = { owner, isLocked, source: "racing" };
  return (
    <View style={styles.prices}>
      {(hadPrice || !isStartingPriceEnabled) && (
        <OutcomeButton
          {...common}
          event={{ ...runner, isStartingPriceEnabled: false, eventType: "regular" }}
          name={translate("SPORT.DUD_TYPE.ODDS.TITLE")}
        />
      )}
      {isStartingPriceEnabled && (
        <OutcomeButton {...common} event={{ ...runner, price: -1, eventType: "startingPrice" }} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  prices: { height: 40, flexDirection: "row", alignItems: "center", gap: 4 },
});
