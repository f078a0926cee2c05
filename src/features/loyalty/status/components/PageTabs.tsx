import { type ComponentType, useState } from "react";
import { translate } from "@/core/localization/translate";
import { TabbedPages } from "@/ui_kit/tabs/TabbedPages";

interface Tab {
  readonly id: number;
  /** A text key. */
  readonly title: string;
  readonly Content: ComponentType<{ readonly place: string }>;
}

interface Props {
  /** Must be the same array on each render. */
  readonly tabs: readonly Tab[];
  readonly first?: number;
  /** Where the player came to the page from. */
  readonly place: string;
}

/** The tabs of a page of the loyalty programme. */
export function PageTabs({ tabs, first = 0, place }: Props) {
  const [index, setIndex] = useState(first);
  const [renderPage] = useState(() => ({ Content }: Tab) => <Content place={place} />);
  return (
    <TabbedPages
      tabs={tabs}
      labelOf={({ title }) => translate(title)}
      index={index}
      onSelected={setIndex}
      renderPage={renderPage}
    />
  );
}
