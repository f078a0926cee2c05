import type { ComponentProps } from "react";
import { useWindowDimensions } from "react-native";
import { Carousel } from "./Carousel";
import { CarouselSkeleton } from "./CarouselSkeleton";

type Props<Item> = Omit<ComponentProps<typeof Carousel<Item>>, "height" | "pause">;

/** What of the screen's width isn't the card's. */
const beside = 24;
const aspectRatio = 40 / 19;
/** On wide screens the rest of the page must stay in sight. */
const highest = 320;

function useBannerHeight(): number {
  const { width } = useWindowDimensions();
  return Math.min(highest, Math.round((width - beside) / aspectRatio));
}

/** The site's pictures, one after the other. */
export const BannerCarousel = <Item,>(props: Props<Item>) => (
  <Carousel {...props} height={useBannerHeight()} pause={4000} />
);

/** Holds their place. */
export const BannerSkeleton = () => <CarouselSkeleton height={useBannerHeight()} />;
