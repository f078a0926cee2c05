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
  /** Gets the place of the card in sight, from 0. */
  readonly onViewAll?: (index: number) => void;
  /** Between the title and the cards. */
  readonly children?: ReactNode;
}

/** Milliseconds that each card gets. */
const usualPause = 5100;

/** Cards under a title that counts them. A section that has nothing to show or to say goes. */
export function CustomCarouselSlider<Item>(props: Props<Item>) {
  const { title, icon, iconColor, badge, testIDs, onViewAll, children } = props;
  const { items, keyOf, renderItem, height, cardWidth, pause = usualPause } = props;
  const { status, emptyText, errorText, onRetry } = props;
  const [index, setIndex] = useState(0);
  const isEmpty = items.length === 0;
  // New cards come a moment after their title, and begin with the first.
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
