import { memo, type ReactNode } from "react";
import { InTurn } from "../lists/InTurn";

interface Props<Item> {
  readonly item: Item;
  readonly render: (item: Item) => ReactNode;
}

/** The tap on a tab is answered at once; a page that is new follows. */
const Page = <Item,>({ item, render }: Props<Item>) => <InTurn isInSight>{render(item)}</InTurn>;

/** Draws a page anew when its own item changes, not when another page is shown. */
export const KeptPage = memo(Page) as typeof Page;
