import type { ComponentProps } from "react";
import { useWindowDimensions } from "react-native";
import { Carousel } from "./Carousel";
import { CarouselSkeleton } from "./CarouselSkeleton";

interface Shape {
  /** Width divided by height. */
  readonly aspectRatio?: number;
}

interface Props<Item>
  extends Omit<ComponentProps<typeof Carousel<Item>>, "height" | "pause">,
    Shape {
  /** Without autoplay. */
  readonly isStill?: boolean;
}

/** The part of the screen's width beside the card. */
const beside = 24;
/**
 * The maximum height. On wide screens, a full-width card would push the rest of the page off the screen.
 */
const highest = 320;

function useBannerHeight({ aspectRatio = 40 / 19 }: Shape): number {
  const { width } = useWindowDimensions();
  return Math.min(highest, Math.round((width - beside) / aspectRatio));
}

/** The site's banners, with autoplay. */
export const BannerCarousel = <Item,>({ aspectRatio, isStill, ...props }: Props<Item>) => (
  <Carousel
    {...props}
    height={useBannerHeight({ aspectRatio })}
    pause={isStill ? undefined : 4000}
  />
);

/** The placeholder of a `BannerCarousel`. */
export const BannerSkeleton = (shape: Shape) => (
  <CarouselSkeleton height={useBannerHeight(shape)} />
);
