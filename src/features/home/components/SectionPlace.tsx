import { type ReactNode, useCallback, useLayoutEffect, useRef } from "react";
import { StyleSheet, View } from "react-native";
import { CoverableView } from "@/ui_kit/frames/CoverableView";
import type { SectionPlaces } from "../SectionPlaces";
import { SectionWaitProvider } from "./useSectionWait";

interface Props {
  readonly places: SectionPlaces;
  readonly id: string;
  /** Its least height; undefined while it has no place. */
  readonly room: number | undefined;
  readonly children: ReactNode;
}

/** One section of a page of many. Without a place it is drawn all the same, to be measured. */
export function SectionPlace({ places, id, room, children }: Props) {
  const view = useRef<View>(null);
  const isWaiting = useRef(false);
  const setWaiting = useCallback(
    (next: boolean) => {
      if (next === isWaiting.current) return;
      isWaiting.current = next;
      if (next) return places.wait(id);
      // What comes below has to know how high the new content is, and be it nothing.
      view.current?.measure((_x, _y, _width, height) => {
        if (!isWaiting.current) places.settle(id, height);
      });
    },
    [places, id],
  );
  // After the section's own effects, so it has said by now whether it waits.
  useLayoutEffect(() => places.add(id), [places, id]);
  const isAside = room === undefined;
  return (
    <CoverableView isCovered={isAside} style={isAside ? styles.aside : { minHeight: room }}>
      <View
        ref={view}
        onLayout={({ nativeEvent: { layout } }) => {
          // Under another page a browser gives it no size.
          if (layout.width > 0) places.setHeight(id, layout.height);
        }}
        style={isAside && styles.measured}
      >
        <SectionWaitProvider value={setWaiting}>{children}</SectionWaitProvider>
      </View>
    </CoverableView>
  );
}

const styles = StyleSheet.create({
  aside: { height: 0, overflow: "hidden" },
  measured: { position: "absolute", start: 0, end: 0 },
});
