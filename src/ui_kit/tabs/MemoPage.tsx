import { memo, type ReactNode } from "react";
import { DeferredMount } from "../lists/DeferredMount";

interface Props<Item> {
  readonly item: Item;
  readonly render: (item: Item) => ReactNode;
}

/** Deferred, so that the tab reacts at once, before a new page renders. */
const Page = <Item,>({ item, render }: Props<Item>) => (
  <DeferredMount isUrgent>{render(item)}</DeferredMount>
);

/** Only re-renders a page when its own item changes, not when another page is shown. */
export const MemoPage = memo(Page) as typeof Page;
