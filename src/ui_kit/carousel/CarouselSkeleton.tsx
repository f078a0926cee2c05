import { useWindowDimensions } from "react-native";
import { repeat } from "../skeletons/skeletonParts";
import { ShimmerGroup } from "../states/ShimmerGroup";
import { SkeletonBlock } from "../states/SkeletonBlock";

/** The gap before each card, and the visible width of the next one. */
export const cardGap = 8;

interface Props {
  readonly height: number;
  /** For small cards, several of which are visible at once. */
  readonly cardWidth?: number;
  /** The number of cards, if it's known. */
  readonly count?: number;
}

/** The placeholder of a `Carousel`, with cards of the same size. */
export function CarouselSkeleton({ height, cardWidth, count = Number.POSITIVE_INFINITY }: Props) {
  const { width: screen } = useWindowDimensions();
  const width = cardWidth ?? screen - (count > 1 ? 3 : 2) * cardGap;
  const seen = Math.ceil((screen - cardGap) / (width + cardGap));
  return (
    <ShimmerGroup style={{ height, flexDirection: "row", gap: cardGap, paddingStart: cardGap }}>
      {repeat(Math.min(count, seen), () => (
        <SkeletonBlock width={width} height="100%" radius={5} style={{ flexShrink: 0 }} />
      ))}
    </ShimmerGroup>
  );
}
