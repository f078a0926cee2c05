/*
 * Shows `TextTabBarButton` in three set-ups: scrollable titles, slots categories with badges, and
 * two tabs with counters. Each bar is controlled: `onTap` gets the state setter itself, and the
 * new index comes back as `selectedIndex`.
 */
import { useState } from "react";
import type { CmsBadge } from "@/core/content/CmsBadge";
import { TextTabBarButton } from "../tabs/TextTabBarButton";
import { GallerySection } from "./GallerySection";

const markets = ["All", "Main", "Totals", "Handicaps", "Quarters", "Players"];
const categories = [
  { id: "casinoSlotsLobbyTabId", title: "Lobby" },
  { id: "casinoSlotsAllTabId", title: "All" },
  { id: "65", title: "New" },
  { id: "51", title: "Video slots" },
];
/**
 * Used at index 2 of `gameBadges`, the place of "New" in `categories`; the fourth category has no
 * entry.
 */
const newGames: readonly CmsBadge[] = [{ kind: "badgeNew", title: "" }];

export function TabsGallery() {
  // Starts at 1, "Main", so that a selection other than the first tab is visible.
  const [market, setMarket] = useState(1);
  const [category, setCategory] = useState(0);
  const [bets, setBets] = useState(0);
  return (
    <GallerySection title="Tabs">
      <TextTabBarButton titles={markets} selectedIndex={market} onTap={setMarket} isScrollable />
      <TextTabBarButton
        slotsCategories={categories}
        selectedIndex={category}
        onTap={setCategory}
        gameBadges={[[], [], newGames]}
        isScrollable
      />
      <TextTabBarButton
        titles={["Open", "Settled"]}
        counters={[2, 0]}
        selectedIndex={bets}
        onTap={setBets}
      />
    </GallerySection>
  );
}
