/*
 * Draws one region of the race list as a folding row, with its races split into meetings by
 * `groupByMeeting`. For a single day each meeting is a strip of start times; otherwise it is a
 * folding row of its own around `FarRaces`. Both levels read and change the same `open` sections,
 * which belong to the caller.
 */
import { View } from "react-native";
import type { ListedGame } from "@/core/sport/compareGames";
import type { GameListSubscription } from "@/core/sport/GameListSubscription";
import { RegionMark } from "@/features/sport/components/RegionMark";
import { FoldingRow } from "@/ui_kit/rows/FoldingRow";
import { HairlineDivider } from "@/ui_kit/rows/HairlineDivider";
import type { OpenSections } from "@/ui_kit/rows/useOpenSections";
import { groupByMeeting } from "../groupRaces";
import { FarRaces } from "./FarRaces";
import { RaceTimes } from "./RaceTimes";

interface Props {
  readonly list: GameListSubscription;
  /** The races of one region. */
  readonly races: readonly ListedGame[];
  /** Shows only times. Otherwise each race has a name and date. */
  readonly isOneDay: boolean;
  readonly open: OpenSections;
  readonly onTap: (raceId: number) => void;
}

/** A region. Expands to show its race meetings. */
export function RaceRegion({ list, races, isOneDay, open, onTap }: Props) {
  // The races share a region, so the first one tells it. An empty list draws nothing.
  const region = races[0]?.region;
  if (!region) return null;
  return (
    <View>
      <FoldingRow
        title={region.name}
        mark={<RegionMark alias={region.alias} />}
        count={isOneDay ? races.length : undefined}
        isOpen={open.has(region.id)}
        onToggled={() => open.toggle(region.id)}
      >
        {groupByMeeting(races).map((races) => {
          // The competition's id serves as React key and, with `FoldingRow`, as the key of its
          // open state, so a meeting stays open when the races are grouped anew.
          const { id = 0, name = "" } = races[0]?.competition ?? {};
          if (isOneDay) return <RaceTimes key={id} list={list} races={races} onTap={onTap} />;
          return (
            <FoldingRow
              key={id}
              title={name}
              isOpen={open.has(id)}
              onToggled={() => open.toggle(id)}
            >
              <FarRaces list={list} races={races} onTap={onTap} />
            </FoldingRow>
          );
        })}
      </FoldingRow>
      <HairlineDivider />
    </View>
  );
}
