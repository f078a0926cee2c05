import type { FlashListRef } from "@shopify/flash-list";
import { useLayoutEffect, useRef, useState } from "react";

interface Place {
  /** Key of the first visible row; `offset` is how much of that row is scrolled away. */
  readonly key: string;
  readonly offset: number;
}

const places = new Map<string, Place>();

/**
 * Restores the scroll position of the last list with the same `name`. Without a name, the list begins at
 * its start.
 */
export function useScrollRestoration<Row>(
  name: string | undefined,
  rows: readonly Row[],
  keyOf: (row: Row) => string,
) {
  const list = useRef<FlashListRef<Row>>(null);
  const [start] = useState(() => {
    const place = name === undefined ? undefined : places.get(name);
    const index = place ? rows.findIndex((row) => keyOf(row) === place.key) : -1;
    return index < 0 ? undefined : { index, offset: place?.offset };
  });

  useLayoutEffect(
    () => () => {
      const shown = list.current;
      if (!shown || name === undefined) return;
      const index = shown.getFirstVisibleIndex();
      const row = shown.props.data?.[index];
      // Without the height above the first row: the list adds that itself when it opens.
      const top = shown.getFirstItemOffset() + (shown.getLayout(index)?.y ?? 0);
      const offset = shown.getAbsoluteLastScrollOffset() - top;
      if (row) places.set(name, { key: keyOf(row), offset });
    },
    [name, keyOf],
  );

  return {
    ref: list,
    initialScrollIndex: start?.index,
    initialScrollIndexParams: { viewOffset: start?.offset },
  };
}
