import { type ComponentProps, type ReactNode, useState } from "react";
import { View } from "react-native";
import { ExpandCollapse } from "../frames/ExpandCollapse";
import { SectionTitle } from "../rows/SectionTitle";
import { findLoadState } from "../states/findLoadState";
import { SectionContent } from "../states/SectionContent";
import { Carousel } from "./Carousel";
import { CarouselSkeleton } from "./CarouselSkeleton";

type Title = Omit<ComponentProps<typeof SectionTitle>, "position" | "name" | "onViewAll">;
type Cards<Item> = Omit<ComponentProps<typeof Carousel<Item>>, "onChanged">;
type Content = Omit<ComponentProps<typeof SectionContent>, "isEmpty" | "skeleton" | "children">;

interface Props<Item> extends Title, Cards<Item>, Content {
  /** Gets the index of the visible card. */
  readonly onViewAll?: (index: number) => void;
  /** Shown between the title and the cards. */
  readonly children?: ReactNode;
}

/** Autoplay interval in ms. */
const usualPause = 5100;

/**
 * A carousel with a title that shows the position. The section is hidden if it has no cards and no text
 * to show instead.
 */
export function CustomCarouselSlider<Item>(props: Props<Item>) {
  const { title, icon, iconColor, badge, testIDs, onViewAll, children } = props;
  const { items, keyOf, renderItem, height, cardWidth, pause = usualPause } = props;
  const { status, emptyText, errorText, onRetry } = props;
  const [index, setIndex] = useState(0);
  const isEmpty = items.length === 0;
  // Resets the index while there are no cards, so that the title starts at the first one when new cards
  // arrive.
  if (isEmpty && index !== 0) setIndex(0);
  const words = { empty: emptyText, error: errorText, content: title, loading: title };
  return (
    <ExpandCollapse isOpen={words[findLoadState(status, isEmpty)] !== undefined}>
      <SectionTitle
        {...{ title, icon, iconColor, badge, testIDs }}
        onViewAll={onViewAll && (() => onViewAll(index))}
        name="CustomCarouselSlider"
        position={isEmpty ? undefined : { index, count: items.length }}
      />
      {children}
      <SectionContent
        {...{ status, isEmpty, emptyText, errorText, onRetry }}
        skeleton={<CarouselSkeleton height={height} cardWidth={cardWidth} />}
      >
        <Carousel
          {...{ items, keyOf, renderItem, height, cardWidth, pause }}
          onChanged={setIndex}
        />
      </SectionContent>
      <View style={{ height: 8 }} />
    </ExpandCollapse>
  );
}
