import { type ReactNode, useContext, useEffect, useLayoutEffect, useState } from "react";
import {
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  StyleSheet,
} from "react-native";
import { SafeAreaInsetsContext } from "react-native-safe-area-context";
import { useIsPageShown } from "@/shell/main_navigation/useIsPageShown";
import { useFieldInSight } from "@/ui_kit/fields/useFieldInSight";
import type { SectionPlaces } from "../SectionPlaces";
import { SectionPlace } from "./SectionPlace";

interface Props {
  readonly places: SectionPlaces;
  /** By id. Made once, so that a section isn't drawn anew when others get their places. */
  readonly contents: ReadonlyMap<string, ReactNode>;
  /** Lies over the page until its first content is there. */
  readonly skeleton: ReactNode;
  readonly onScrollEnd?: (top: number) => void;
}

type Drawn = Pick<SectionPlaces, "column" | "isBlank">;

/** Sections below each other. Whenever one gets its content, nothing that the player sees moves. */
export function SectionColumn({ places, contents, skeleton, onScrollEnd }: Props) {
  const insets = useContext(SafeAreaInsetsContext);

  const [{ column, isBlank }, setDrawn] = useState<Drawn>(places);
  // Before the next picture: a section must not be seen where it doesn't stay.
  useLayoutEffect(() => {
    const draw = () => setDrawn({ column: places.column, isBlank: places.isBlank });
    draw();
    return places.addListener(draw);
  }, [places]);
  const isShown = useIsPageShown();
  useEffect(() => places.setSeen(isShown), [places, isShown]);

  // Browsers need less of it than phones.
  const form: Partial<ReturnType<typeof useFieldInSight>> = useFieldInSight();
  const onLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    places.setSight({ height: nativeEvent.layout.height });
    form.onLayout?.();
  };
  const onScroll = (event: NativeSyntheticEvent<NativeScrollEvent>) => {
    places.setSight({ top: event.nativeEvent.contentOffset.y });
    form.onScroll?.(event);
  };
  return (
    <ScrollView
      ref={form.ref}
      style={styles.page}
      onLayout={onLayout}
      onScroll={onScroll}
      onMomentumScrollEnd={({ nativeEvent }) =>
        onScrollEnd?.(Math.round(nativeEvent.contentOffset.y))
      }
      scrollEventThrottle={100}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={[styles.content, { paddingBottom: (insets?.bottom ?? 0) + 12 }]}
    >
      {column.map(({ id, room }) => (
        <SectionPlace key={id} places={places} id={id} room={room}>
          {contents.get(id)}
        </SectionPlace>
      ))}
      {isBlank && skeleton}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { flexGrow: 1 },
});
