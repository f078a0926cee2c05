import { useWindowDimensions } from "react-native";
import { repeat } from "../skeletons/skeletonParts";
import { ShimmerGroup } from "../states/ShimmerGroup";
import { SkeletonBlock } from "../states/SkeletonBlock";

/** Before each card, and as much of the next one peeks. */
export const cardGap = 8;

interface Props {
  readonly height: number;
  /** Of small cards, of which several are seen at once. */
  readonly cardWidth?: number;
  /** How many cards there will be, where that is known. */
  readonly count?: number;
}

/** Holds the place of a carousel's cards, each as large as they. */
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
