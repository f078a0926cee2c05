import type { ReactNode } from "react";
import { View } from "react-native";
import { DeferredMount } from "@/ui_kit/lists/DeferredMount";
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
export function DeferredGameCard(props: Props) {
  const { index, showsCompetition = false, isLive = false, children } = props;
  const isVisible = index < seenRows;
  const paddingTop = showsCompetition ? competitionHeight : 0;
  const lineHeight = isLive ? gameTextHeight : 0;
  const room = isVisible ? (
    <GameRowSkeleton lineHeight={lineHeight} />
  ) : (
    <View style={{ height: cardHeight + lineHeight }} />
  );
  return (
    <DeferredMount
      isFirst={index < 2}
      isUrgent={isVisible}
      fallback={<View style={{ paddingTop }}>{room}</View>}
    >
      {children}
    </DeferredMount>
  );
}
