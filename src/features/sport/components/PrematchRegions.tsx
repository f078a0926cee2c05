/*
 * Connects the general list of regions to the menu of upcoming games. It passes the controller on
 * as the holder of the expanded regions, and adds the site's buttons above the first sport.
 */
import { useCallback } from "react";
import { View } from "react-native";
import { siteConfig } from "@/core/config/siteConfig";
import { useController } from "@/core/state/useController";
import { CmsMenuButtons } from "@/features/quick_links/components/CmsMenuButtons";
import type { SportListMode } from "../lists/liveRequests";
import { type PrematchSport, PrematchSportsController } from "../lists/PrematchSportsController";
import { RegionList } from "./RegionList";

interface Props {
  readonly mode: SportListMode;
  readonly sport: PrematchSport;
}

/**
 * Created once, outside the component, so the list gets the same header element at each render.
 */
const editorsButtons = (
  <CmsMenuButtons placement="sport">
    <View style={{ height: 8 }} />
  </CmsMenuButtons>
);

/** The regions of a sport that have upcoming games. */
export function PrematchRegions({ mode, sport }: Props) {
  const prematch = useController(PrematchSportsController, mode);
  // Each sport has a page of its own, and the buttons would otherwise repeat on each. With no
  // sports, the comparison is simply false.
  const isFirst = useController(
    PrematchSportsController,
    ({ sports }) => sports[0]?.id === sport.id,
    mode,
  );
  // If the site has highlights, the buttons from the CMS are shown among them instead.
  const hasButtons =
    isFirst && mode === "sport" && !siteConfig().features.prematchHighlights.enabled;
  // The list calls this at the tap, so it gets the filter selected at that moment.
  const readTime = useCallback(() => prematch.selectedFilter.name, [prematch]);
  return (
    <RegionList
      menu={prematch}
      sport={sport}
      regions={sport.regions}
      isEsport={mode === "eSport"}
      name={`prematch_${mode}_${sport.id}`}
      header={hasButtons ? editorsButtons : undefined}
      readTime={readTime}
    />
  );
}
