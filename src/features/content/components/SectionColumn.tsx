import {
  type ComponentProps,
  type ReactNode,
  useContext,
  useLayoutEffect,
  useRef,
  useState,
} from "react";
import {
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  StyleSheet,
  View,
} from "react-native";
import { SafeAreaInsetsContext } from "react-native-safe-area-context";
import { useWhileUncovered } from "@/core/navigation/ViewVisibility";
import { useKeyboardAwareScroll } from "@/ui_kit/fields/useKeyboardAwareScroll";
import { useFabInset } from "@/ui_kit/frames/FabFrame";
import { DeferredMount } from "@/ui_kit/lists/DeferredMount";
import { GameRowSkeleton } from "@/ui_kit/skeletons/bettingSkeletons";
import { repeat } from "@/ui_kit/skeletons/skeletonParts";
import type { SectionPlaces } from "../SectionPlaces";
import { SectionPlace } from "./SectionPlace";

interface Props {
  readonly places: SectionPlaces;
  /**
   * The sections' contents, by id. Memoise the map, so that the sections don't re-render with the page.
   */
  readonly contents: ReadonlyMap<string, ReactNode>;
  /**
   * The page's placeholder, behind the sections until they fill the screen. On a page with a main
   * section it's the placeholder for that one, below the sections that have loaded.
   */
  readonly skeleton: ReactNode;
  /** A `PullToRefresh`. */
  readonly refreshControl?: ComponentProps<typeof ScrollView>["refreshControl"];
  readonly onScrollEnd?: (top: number) => void;
}

type Snapshot = Pick<SectionPlaces, "column" | "isShort" | "hasMore">;

const moreToCome = repeat(4, () => <GameRowSkeleton />);

/** A column of sections. When one of them gets its content, nothing visible moves. */
export function SectionColumn(props: Props) {
  const { places, contents, skeleton, refreshControl, onScrollEnd } = props;
  const hasMain = places.main !== undefined;
  const insets = useContext(SafeAreaInsetsContext);
  const fabInset = useFabInset();

  const [{ column, isShort, hasMore }, setSnapshot] = useState<Snapshot>(places);
  // A layout effect: no section may be painted where it doesn't stay.
  useLayoutEffect(() => {
    const update = () => {
      const { column, isShort, hasMore } = places;
      setSnapshot({ column, isShort, hasMore });
    };
    update();
    return places.addListener(update);
  }, [places]);
  useWhileUncovered(() => {
    places.setPageVisible(true);
    return () => places.setPageVisible(false);
  });

  // On the web, the hook returns only `onLayout`.
  const form: Partial<ReturnType<typeof useKeyboardAwareScroll>> = useKeyboardAwareScroll();
  const ownRef = useRef<ScrollView>(null);
  const { ref = ownRef } = form;
  // biome-ignore lint/correctness/useExhaustiveDependencies: whenever the sections have changed.
  useLayoutEffect(() => {
    const { topToKeep: y } = places;
    if (y !== undefined) ref.current?.scrollTo({ y, animated: false });
  }, [ref, column]);
  const onLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    places.setViewport({ height: nativeEvent.layout.height });
    form.onLayout?.();
  };
  const onScroll = (event: NativeSyntheticEvent<NativeScrollEvent>) => {
    places.setViewport({ top: event.nativeEvent.contentOffset.y });
    form.onScroll?.(event);
  };
  return (
    <ScrollView
      ref={ref}
      style={styles.page}
      onLayout={onLayout}
      onScroll={onScroll}
      onMomentumScrollEnd={({ nativeEvent }) =>
        onScrollEnd?.(Math.round(nativeEvent.contentOffset.y))
      }
      scrollEventThrottle={100}
      keyboardShouldPersistTaps="handled"
      refreshControl={refreshControl}
      contentContainerStyle={[
        styles.content,
        { paddingBottom: (insets?.bottom ?? 0) + (fabInset || 12) },
      ]}
    >
      {hasMore && isShort && !hasMain && <View style={StyleSheet.absoluteFill}>{skeleton}</View>}
      {column.map(({ id, room }, index) => (
        <DeferredMount key={id} isFirst={index === 0} isUrgent={id === places.main}>
          <SectionPlace places={places} id={id} room={room}>
            {contents.get(id)}
          </SectionPlace>
        </DeferredMount>
      ))}
      {hasMore && hasMain && <View style={styles.main}>{skeleton}</View>}
      {hasMore && !isShort && !hasMain && moreToCome}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { flexGrow: 1 },
  main: { flexGrow: 1, minHeight: 320 },
});
