import type { ReactNode } from "react";
import { View } from "react-native";
import { InTurn } from "@/ui_kit/lists/InTurn";
import { GameRowSkeleton } from "@/ui_kit/skeletons/bettingSkeletons";
import { competitionHeight } from "./GameCardTop";
import { gameTextHeight } from "./GameText";

interface Props {
  /** From the first row that the player sees. */
  readonly index: number;
  /** The card has a line more, and so has that of a live game. */
  readonly showsCompetition?: boolean;
  readonly isLive?: boolean;
  readonly children: ReactNode;
}

const cardHeight = 127;

/** So many rows are in sight on a phone. */
const seenRows = 7;

/** A game card of a long list. Until it's drawn, its place is kept; below the screen nobody sees more. */
export function GameCardInTurn(props: Props) {
  const { index, showsCompetition = false, isLive = false, children } = props;
  const isInSight = index < seenRows;
  const paddingTop = showsCompetition ? competitionHeight : 0;
  const lineHeight = isLive ? gameTextHeight : 0;
  const room = isInSight ? (
    <GameRowSkeleton lineHeight={lineHeight} />
  ) : (
    <View style={{ height: cardHeight + lineHeight }} />
  );
  return (
    <InTurn
      isFirst={index < 2}
      isInSight={isInSight}
      meanwhile={<View style={{ paddingTop }}>{room}</View>}
    >
      {children}
    </InTurn>
  );
}
