import { StyleSheet, View } from "react-native";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { HairlineDivider } from "@/ui_kit/HairlineDivider";
import { BetslipController } from "../../BetslipController";
import type { DudCard } from "../../cards/DudCard";
import { CardStakeField } from "../stake/CardStakeField";
import { EventDataItemWidget } from "./EventDataItemWidget";

/** The bets that the slip offers, each with its stake. */
export function DudCardList() {
  const betslip = useController(BetslipController);
  const cards = useNotifier(betslip.cards, ({ list }) => list);
  return cards.map((card) => <SingleCard key={card.id} card={card} />);
}

function SingleCard({ card }: { readonly card: DudCard }) {
  const [selection] = card.selections;
  return (
    <View>
      {selection && <EventDataItemWidget selection={selection} />}
      <View style={styles.stake}>
        <CardStakeField card={card} />
      </View>
      <HairlineDivider />
    </View>
  );
}

const styles = StyleSheet.create({ stake: { paddingHorizontal: 8, paddingBottom: 8 } });
