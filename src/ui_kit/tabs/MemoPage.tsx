import { memo, type ReactNode } from "react";
import { DeferredMount } from "../lists/DeferredMount";

interface Props<Item> {
  readonly item: Item;
  readonly render: (item: Item) => ReactNode;
}

/** The tap on a tab is answered at once; a page that is new follows. */
const Page = <Item,>({ item, render }: Props<Item>) => (
  <DeferredMount isUrgent>{render(item)}</DeferredMount>
);

/** Draws a page anew when its own item changes, not when another page is shown. */
export const MemoPage = memo(Page) as typeof Page;
