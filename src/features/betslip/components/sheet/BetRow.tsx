import { StyleSheet, View } from "react-native";
import { HairlineDivider } from "@/ui_kit/rows/HairlineDivider";
import { CardParameters } from "../stake/CardParameters";
import { BetTitle } from "./BetTitle";
import { useCard } from "./useCard";

/** Stake, switches and sums of a bet on several outcomes. The rows of the outcomes are above. */
export function BetRow({ cardId }: { readonly cardId: string }) {
  const card = useCard(cardId);
  if (!card) return null;
  return (
    <>
      <View style={styles.title}>
        <BetTitle card={card} />
      </View>
      <CardParameters card={card} />
      <HairlineDivider />
    </>
  );
}

const styles = StyleSheet.create({ title: { paddingTop: 12, paddingBottom: 8 } });
