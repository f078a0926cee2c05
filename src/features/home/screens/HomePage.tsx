import { type ReactNode, useContext, useEffect, useLayoutEffect, useState } from "react";
import {
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  StyleSheet,
} from "react-native";
import { SafeAreaInsetsContext } from "react-native-safe-area-context";
import { analyticsTracker } from "@/core/analytics/AnalyticsTracker";
import { logMetaAppEvent } from "@/core/analytics/logMetaAppEvent";
import { trackTopScrollNotification } from "@/core/analytics/shellEvents";
import { usePageController } from "@/core/state/usePageController";
import { useIsPageShown } from "@/shell/main_navigation/useIsPageShown";
import { HomeSkeleton } from "../components/HomeSkeleton";
import { SectionPlace } from "../components/SectionPlace";
import { SectionPlaces } from "../SectionPlaces";
import { homeSections } from "./homeSections";

/** Made once, so that a section isn't drawn anew when others get their places. */
const contents = new Map<string, ReactNode>(
  Object.entries(homeSections).map(([id, Section]) => [id, <Section key={id} />]),
);

type Drawn = Pick<SectionPlaces, "column" | "isBlank">;

/** What the site's editors have arranged, from top to bottom. */
export function HomePage() {
  const places = usePageController(SectionPlaces, (places) => {
    places.start();
    analyticsTracker.trackScreenView("home");
    logMetaAppEvent("Top_PageView");
  });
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

  const onLayout = ({ nativeEvent }: LayoutChangeEvent) =>
    places.setSight({ height: nativeEvent.layout.height });
  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
    places.setSight({ top: nativeEvent.contentOffset.y });
  const onScrollEnd = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
    trackTopScrollNotification(Math.round(nativeEvent.contentOffset.y));
  return (
    <ScrollView
      onLayout={onLayout}
      onScroll={onScroll}
      onMomentumScrollEnd={onScrollEnd}
      scrollEventThrottle={100}
      contentContainerStyle={[styles.content, { paddingBottom: (insets?.bottom ?? 0) + 12 }]}
    >
      {column.map(({ id, room }) => (
        <SectionPlace key={id} places={places} id={id} room={room}>
          {contents.get(id)}
        </SectionPlace>
      ))}
      {isBlank && <HomeSkeleton />}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ content: { flexGrow: 1 } });
