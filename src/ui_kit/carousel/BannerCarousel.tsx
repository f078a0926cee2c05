import type { ComponentProps } from "react";
import { Carousel } from "./Carousel";

type Props<Item> = Omit<ComponentProps<typeof Carousel<Item>>, "height" | "pause">;

/** The site's pictures, one after the other. */
export const BannerCarousel = <Item,>(props: Props<Item>) => (
  <Carousel {...props} height={224} pause={4000} />
);
