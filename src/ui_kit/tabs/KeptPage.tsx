import { memo, type ReactNode, useState } from "react";
import { useTurn } from "../lists/useTurn";

interface Props<Item> {
  readonly item: Item;
  readonly render: (item: Item) => ReactNode;
}

function Page<Item>({ item, render }: Props<Item>) {
  // The tap on a tab is answered at once; a page that is new follows.
  const [isDue, setDue] = useState(false);
  useTurn(isDue ? undefined : 0, () => setDue(true), true);
  return isDue && render(item);
}

/** Draws a page anew when its own item changes, not when another page is shown. */
export const KeptPage = memo(Page) as typeof Page;
