import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { InTurn } from "@/ui_kit/lists/InTurn";
import { GameRowSkeleton } from "@/ui_kit/skeletons/bettingSkeletons";
import { competitionHeight } from "./GameCardTop";

interface Props {
  /** From the first row that the player sees. */
  readonly index: number;
  /** The card has a line more. */
  readonly showsCompetition?: boolean;
  readonly children: ReactNode;
}

/** So many rows are in sight on a phone. */
const seenRows = 7;

/** A game card of a long list. Until it's drawn, its place is kept; below the screen nobody sees more. */
export function GameCardInTurn({ index, showsCompetition = false, children }: Props) {
  const isInSight = index < seenRows;
  const room = isInSight ? <GameRowSkeleton /> : <View style={styles.room} />;
  return (
    <InTurn
      isFirst={index < 2}
      isInSight={isInSight}
      meanwhile={<View style={showsCompetition && styles.belowCompetition}>{room}</View>}
    >
      {children}
    </InTurn>
  );
}

const styles = StyleSheet.create({
  room: { height: 127 },
  belowCompetition: { paddingTop: competitionHeight },
});
