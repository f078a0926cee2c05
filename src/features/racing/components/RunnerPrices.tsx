import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import type { EventModel } from "@/core/sport/EventModel";
import { OutcomeButton } from "@/features/sport/components/OutcomeButton";

interface Props {
  readonly runner: EventModel;
  readonly isLocked: boolean;
}

/** The price of now, and the one that is made when the race starts. The player takes one of them. */
export function RunnerPrices({ runner, isLocked }: Props) {
  const { name: owner, price, isStartingPriceEnabled } = runner;
  // A price that goes for a moment keeps its place: no other one slides under the finger.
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
