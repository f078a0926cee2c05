/*
 * Gathers components that move or count, each fed with sample data. The sliders share one set of
 * props and differ in items and status, which gives a filled, an empty and a loading one. Page and
 * jackpot are state, so the page indicators and the button that raises the jackpot really work.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import type { ColorRole } from "@/core/theme/colorRoles";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { BannerCarousel } from "@/ui_kit/carousel/BannerCarousel";
import { CarouselCard } from "@/ui_kit/carousel/CarouselCard";
import { CustomCarouselSlider } from "@/ui_kit/carousel/CustomCarouselSlider";
import { CustomButton } from "../buttons/CustomButton";
import { PageIndicator } from "../tabs/PageIndicator";
import { AppText } from "../text/AppText";
import { CountdownView } from "../text/CountdownView";
import { LiveCounter } from "../text/LiveCounter";
import { EdgeToEdge } from "./EdgeToEdge";
import { GallerySection } from "./GallerySection";

/**
 * Theme roles rather than colours, so the banners follow the theme. Each role is also its banner's
 * key and must therefore appear only once.
 */
const banners: readonly ColorRole[] = [
  "badgeBlueFill",
  "badgeGreenFill",
  "badgeIndigoFill",
  "badgeOrangeFill",
];
/**
 * The names serve as keys too, so they must differ.
 */
const games = ["Kestrel Vale", "Lindholm Athletic", "Harbour City Kites"];
/**
 * Spread first into each slider, so that a prop written after it would win. It stands outside the
 * component, which keeps the functions the same from render to render.
 */
const section = {
  keyOf: (name: string) => name,
  renderItem: (name: string) => (
    <CarouselCard>
      <AppText weight={500}>{name}</AppText>
    </CarouselCard>
  ),
  height: 80,
  onRetry: () => undefined,
};

/** Components that change by themselves: carousels, amounts, countdowns. */
export function CarouselsGallery() {
  const colors = useAppTheme();
  // Shared by both indicators: a change in one moves the other.
  const [page, setPage] = useState(1);
  // Shown by two counters at once. One tap on the button takes it from 148,230.64 to 148,242.98,
  // while the third counter has a fixed value and stays put.
  const [jackpot, setJackpot] = useState(148_230.64);
  // The moment at which the countdown ends, 183,849 seconds after mounting: 2 days, 3 hours, 4
  // minutes and 9 seconds, so each unit has something to show. It is computed once; worked out on
  // each render, it would move away whenever the page or the jackpot changes.
  const [start] = useState(() => Date.now() + 183_849_000);
  return (
    <EdgeToEdge>
      <GallerySection title="Banners: the next one peeks, and the first follows the last">
        <BannerCarousel
          items={banners}
          keyOf={(color) => color}
          renderItem={(color) => (
            <View style={[styles.banner, { backgroundColor: colors[color] }]} />
          )}
        />
      </GallerySection>
      <CustomCarouselSlider
        {...section}
        title="Favourite games"
        icon="starFilled"
        iconColor="highlightYellow"
        items={games}
        status="loaded"
        onViewAll={() => undefined}
      />
      <CustomCarouselSlider
        {...section}
        title="Next races"
        badge="NEW"
        items={[]}
        status="loaded"
        emptyText="No race starts in the next five hours."
      />
      <CustomCarouselSlider {...section} title="On their way" items={[]} status="loading" />
      <GallerySection title="Pages as wide as the screen">
        <PageIndicator count={5} index={page} onChanged={setPage} />
        <PageIndicator count={12} index={page} onChanged={setPage} />
      </GallerySection>
      <GallerySection title="Live counter: in a row, in a strip">
        <View style={styles.line}>
          <LiveCounter value={jackpot} currency="EUR" />
        </View>
        <View style={styles.line}>
          <LiveCounter name="Nordlume" value={jackpot} currency="EUR" />
          <LiveCounter name="Ninth Bell" value={24_871.05} currency="EUR" />
        </View>
        <View style={styles.padded}>
          <CustomButton style="grey" text="Grow" onTap={() => setJackpot(jackpot + 12.34)} />
        </View>
      </GallerySection>
      <GallerySection title="Countdown: days to seconds">
        <View style={styles.padded}>
          <CountdownView caption="Registration ends in" until={start} />
        </View>
      </GallerySection>
    </EdgeToEdge>
  );
}

/**
 * A banner has no height of its own and fills the room that the carousel gives it.
 */
const styles = StyleSheet.create({
  banner: { flex: 1, borderRadius: 5 },
  line: { flexDirection: "row", gap: 8, paddingHorizontal: 8 },
  padded: { paddingHorizontal: 8 },
});
