/*
 * Shows the upcoming races of one racing type as a carousel under a title with the current
 * position. The controller supplies the races and the loading status, and `SectionContent`
 * receives these with the texts and the placeholder. The carousel passes on ids, from which the
 * cards look up their own race.
 */
import { useState } from "react";
import { View } from "react-native";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { Carousel } from "@/ui_kit/carousel/Carousel";
import { SectionNote } from "@/ui_kit/rows/SectionNote";
import { SectionTitle } from "@/ui_kit/rows/SectionTitle";
import { SectionContent } from "@/ui_kit/states/SectionContent";
import { SkeletonBlock } from "@/ui_kit/states/SkeletonBlock";
import type { RacingTypeEnum } from "../racingTypes";
import { UpcomingRacesController } from "../UpcomingRacesController";
import { UpcomingRaceCard } from "./UpcomingRaceCard";
import { useUpcomingCardHeights } from "./useUpcomingCardHeights";

/** The next races side by side, each with its first runners. */
export function UpcomingRaces({ type }: { readonly type: RacingTypeEnum }) {
  // Used for `refresh`; what is displayed comes from the selectors below.
  const upcoming = useController(UpcomingRacesController, type);
  const races = useController(UpcomingRacesController, ({ games }) => games, type);
  // An error doesn't rule out races from an earlier load. In that case the note about outdated
  // data goes above the carousel.
  const status = useController(UpcomingRacesController, ({ status }) => status, type);
  // Kept here because the carousel changes it and the title, its sibling, shows it.
  const [index, setIndex] = useState(0);
  const isEmpty = races.length === 0;
  // The placeholder and the carousel share this height, so the page doesn't jump when races
  // arrive. For horses on a wide enough screen at normal font size it is 60 + 3 * 74 = 282.
  const { card: height } = useUpcomingCardHeights(type);
  return (
    <View>
      <SectionTitle
        title={translate("SPORT.RACING.UPCOMING_RACES.HEADER.TITLE")}
        position={isEmpty ? undefined : { index, count: races.length }}
      />
      <SectionContent
        status={status}
        isEmpty={isEmpty}
        emptyText={translate("RACING.NO_RACES.TITLE")}
        errorText={translate("RACING.ERROR")}
        onRetry={() => upcoming.refresh()}
        skeleton={
          <View style={{ height, paddingHorizontal: 8 }}>
            <SkeletonBlock height="100%" radius={5} />
          </View>
        }
      >
        {status === "error" && (
          <SectionNote text={translate("RACING.OUTDATED")} onRetry={() => upcoming.refresh()} />
        )}
        <Carousel
          items={races}
          keyOf={({ id }) => id}
          renderItem={({ id }) => <UpcomingRaceCard type={type} raceId={id} />}
          height={height}
          onChanged={setIndex}
        />
      </SectionContent>
    </View>
  );
}
