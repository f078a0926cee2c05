import { memo, type ReactNode, useDeferredValue } from "react";

interface Props<Item> {
  readonly item: Item;
  readonly render: (item: Item) => ReactNode;
}

function Page<Item>({ item, render }: Props<Item>) {
  // The tap on a tab is answered at once; a page that is new follows.
  return useDeferredValue(render(item), null);
}

/** Draws a page anew when its own item changes, not when another page is shown. */
export const KeptPage = memo(Page) as typeof Page;
