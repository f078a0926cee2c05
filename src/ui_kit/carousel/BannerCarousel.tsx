import type { ComponentProps } from "react";
import { useWindowDimensions } from "react-native";
import { Carousel } from "./Carousel";

type Props<Item> = Omit<ComponentProps<typeof Carousel<Item>>, "height" | "pause">;

/** What of the screen's width isn't the card's. */
const beside = 24;
const aspectRatio = 40 / 19;
/** On wide screens the rest of the page must stay in sight. */
const highest = 320;

/** The site's pictures, one after the other. */
export function BannerCarousel<Item>(props: Props<Item>) {
  const { width } = useWindowDimensions();
  const height = Math.min(highest, Math.round((width - beside) / aspectRatio));
  return <Carousel {...props} height={height} pause={4000} />;
}
