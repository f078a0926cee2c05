import type { FlashListProps, FlashListRef } from "@shopify/flash-list";
import type { ReactNode, Ref } from "react";

export interface StickyBarListProps<Row> extends FlashListProps<Row> {
  /** Scrolls away with the rows. */
  readonly top: ReactNode;
  /** Sticks to the upper edge once the top has scrolled away. */
  readonly bar: ReactNode;
  readonly ref?: Ref<FlashListRef<Row>>;
}
