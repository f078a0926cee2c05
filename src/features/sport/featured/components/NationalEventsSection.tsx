/*
 * Turns the partner's groups into one carousel each, all fed by a single controller. That
 * controller holds the games of all groups in one list, and each group picks its own from it by
 * id. The site's setting is checked first, in a component of its own, so the controller is used
 * only where the feature is on.
 */
import { useMemo } from "react";
import { siteConfig } from "@/core/config/siteConfig";
import { openPage } from "@/core/navigation/openPage";
import { useController } from "@/core/state/useController";
import { useSectionWait } from "@/ui_kit/states/useSectionWait";
import { type NationalEventGroup, NationalEventsController } from "../NationalEventsController";
import { FeaturedGames } from "./FeaturedGames";
import type { SectionProps } from "./SectionProps";
import { useIsWaiting } from "./useIsWaiting";

/** The partner's groups of games, each with its own title. */
export const NationalEventsSection = ({ source = "top_national_events" }: SectionProps) =>
  siteConfig().features.nationalEvents ? <NationalEvents source={source} /> : null;

interface Props {
  readonly source: string;
}

function NationalEvents({ source }: Props) {
  const groups = useController(NationalEventsController, ({ groups }) => groups);
  // Waits once for the shared list instead of once per group, since before the groups are known no
  // carousel exists that could report it.
  useSectionWait(useIsWaiting(useController(NationalEventsController)));
  // The key also has the first game's id, since several groups may have the same name.
  return groups.map((group) => (
    <NationalEvent key={`${group.name} ${group.matches[0]}`} group={group} source={source} />
  ));
}

function NationalEvent({ group, source }: Props & { readonly group: NationalEventGroup }) {
  const list = useController(NationalEventsController);
  const listed = useController(NationalEventsController, ({ games }) => games);
  // Keeps the group's order, not the list's, and drops ids that the list doesn't have: matches 7,
  // 9, 8 with only 8 and 7 listed give 7, 8. The memo keeps the same array until the group or the
  // list changes.
  const games = useMemo(
    () => group.matches.flatMap((id) => listed.find((game) => game.id === id) ?? []),
    [group, listed],
  );
  return (
    <FeaturedGames
      title={group.name}
      icon="globe"
      list={list}
      games={games}
      source={source}
      onViewAll={() =>
        openPage("GamesListPage", { gameIds: group.matches, title: group.name, place: source })
      }
    />
  );
}
