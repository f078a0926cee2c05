import { memo, type ReactNode, useCallback, useLayoutEffect, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { taps } from "@/ui_kit/buttons/taps";
import { CoverableView } from "@/ui_kit/frames/CoverableView";
import { QueuedUpdates } from "@/ui_kit/lists/QueuedUpdates";
import { repeat } from "@/ui_kit/skeletons/skeletonParts";
import { ShimmerGroup } from "@/ui_kit/states/ShimmerGroup";
import { SkeletonBlock } from "@/ui_kit/states/SkeletonBlock";
import { type SectionWait, SectionWaitProvider } from "@/ui_kit/states/useSectionWait";
import type { SectionPlaces } from "../SectionPlaces";

interface Props {
  readonly places: SectionPlaces;
  readonly id: string;
  /** The section's minimum height; `undefined` while it has no place in the column. */
  readonly room: number | undefined;
  readonly children: ReactNode;
}

/**
 * One section of a page of many. Without a place it's rendered all the same, invisibly, to be measured.
 */
export const SectionPlace = memo(function SectionPlace({ places, id, room, children }: Props) {
  const { pageBackground: backgroundColor } = useAppTheme();
  const view = useRef<View>(null);
  const isWaiting = useRef(false);
  /** Whether the section is loading, and renders nothing meanwhile. */
  const [isHole, setHole] = useState(false);
  const setWaiting = useCallback(
    (wait: SectionWait) => {
      const next = wait !== false;
      if (next === isWaiting.current) return;
      isWaiting.current = next;
      if (next) return places.wait(id, wait === true ? undefined : wait);
      setHole(false);
      // The sections below need the height of the new content, even if it's 0.
      view.current?.measure((_x, _y, _width, height) => {
        if (!isWaiting.current) places.settle(id, height);
      });
    },
    [places, id],
  );
  // This effect runs after those of the section, which has reported by then whether it's loading.
  useLayoutEffect(() => places.add(id), [places, id]);
  const isAside = room === undefined;
  return (
    <CoverableView
      isCovered={isAside}
      // Opaque, since the page's skeleton may lie under it.
      style={isAside ? styles.aside : { minHeight: room, backgroundColor }}
    >
      <View
        ref={view}
        onLayout={({ nativeEvent: { layout } }) => {
          // Browsers report a width of 0 while another page covers this one.
          if (layout.width === 0) return;
          if (places.setHeight(id, layout.height)) taps.noteMove();
          setHole(isWaiting.current && layout.height === 0);
        }}
        style={isAside && styles.measured}
      >
        <SectionWaitProvider value={setWaiting}>
          <QueuedUpdates>{children}</QueuedUpdates>
        </SectionWaitProvider>
      </View>
      {isHole && room !== undefined && <RoomSkeleton height={room} />}
    </CoverableView>
  );
});

/** Fills the room that is reserved for a section. */
const RoomSkeleton = ({ height }: { readonly height: number }) => (
  <ShimmerGroup style={styles.skeleton}>
    {repeat(Math.floor(height / 52), () => (
      <SkeletonBlock height={44} radius={5} />
    ))}
  </ShimmerGroup>
);

const styles = StyleSheet.create({
  aside: { height: 0, overflow: "hidden" },
  measured: { position: "absolute", start: 0, end: 0 },
  skeleton: { position: "absolute", top: 4, start: 8, end: 8, gap: 8 },
});
