import type { FlashListProps, FlashListRef } from "@shopify/flash-list";
import type { ReactNode, Ref } from "react";

export interface StickyBarListProps<Row> extends FlashListProps<Row> {
  /** Scrolls away with the rows. */
  readonly top: ReactNode;
  /** Follows the top, and stays in sight when that is gone. */
  readonly bar: ReactNode;
  readonly ref?: Ref<FlashListRef<Row>>;
}
