import type { ReactNode } from "react";
import { View } from "react-native";
import { DeferredMount } from "@/ui_kit/lists/DeferredMount";
import { GameRowSkeleton } from "@/ui_kit/skeletons/bettingSkeletons";
import { competitionHeight } from "./GameCardTop";
import { gameTextHeight } from "./GameText";

interface Props {
  /** Counted from the first visible row. */
  readonly index: number;
  /** `showsCompetition` and `isLive` make the card a line taller each. */
  readonly showsCompetition?: boolean;
  readonly isLive?: boolean;
  readonly children: ReactNode;
}

const cardHeight = 127;

/** The number of rows visible on a phone. */
const seenRows = 7;

/**
 * Defers the mount of a game card in a long list. Until then, a skeleton keeps its place, and below the
 * screen an empty view.
 */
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
