import type { ComponentProps } from "react";
import { useWindowDimensions } from "react-native";
import { Carousel } from "./Carousel";
import { CarouselSkeleton } from "./CarouselSkeleton";

interface Shape {
  /** How much wider than high a card is. */
  readonly aspectRatio?: number;
}

type Props<Item> = Omit<ComponentProps<typeof Carousel<Item>>, "height" | "pause"> & Shape;

/** What of the screen's width isn't the card's. */
const beside = 24;
/** On wide screens the rest of the page must stay in sight. */
const highest = 320;

function useBannerHeight({ aspectRatio = 40 / 19 }: Shape): number {
  const { width } = useWindowDimensions();
  return Math.min(highest, Math.round((width - beside) / aspectRatio));
}

/** The site's pictures, one after the other. */
export const BannerCarousel = <Item,>({ aspectRatio, ...props }: Props<Item>) => (
  <Carousel {...props} height={useBannerHeight({ aspectRatio })} pause={4000} />
);

/** Holds their place. */
export const BannerSkeleton = (shape: Shape) => (
  <CarouselSkeleton height={useBannerHeight(shape)} />
);
