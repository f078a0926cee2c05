import { type ComponentType, useState } from "react";
import { View } from "react-native";
import { translate } from "@/core/localization/translate";
import { HairlineDivider } from "@/ui_kit/rows/HairlineDivider";
import { SwipePages } from "@/ui_kit/tabs/SwipePages";
import { TextTabs } from "@/ui_kit/tabs/TextTabs";

interface Tab {
  readonly id: number;
  /** A text key. */
  readonly title: string;
  readonly Content: ComponentType<{ readonly place: string }>;
}

interface Props {
  /** The same list each time. */
  readonly tabs: readonly Tab[];
  readonly first: number;
  /** Where the player came to the page from. */
  readonly place: string;
}

/** The halves of a page of the loyalty programme. */
export function PageTabs({ tabs, first, place }: Props) {
  const [index, setIndex] = useState(first);
  const [renderPage] = useState(() => ({ Content }: Tab) => <Content place={place} />);
  return (
    <>
      <View>
        <TextTabs
          tabs={tabs.map(({ id, title }) => ({ key: id, label: translate(title) }))}
          selectedIndex={index}
          onSelected={setIndex}
        />
        <HairlineDivider />
      </View>
      <SwipePages items={tabs} index={index} onSwiped={setIndex} renderPage={renderPage} />
    </>
  );
}
