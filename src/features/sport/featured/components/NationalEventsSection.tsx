import { useMemo } from "react";
import { siteConfig } from "@/core/config/siteConfig";
import { useController } from "@/core/state/useController";
import { useSectionWait } from "@/features/home/components/useSectionWait";
import { type NationalEventGroup, NationalEventsController } from "../NationalEventsController";
import { FeaturedGames } from "./FeaturedGames";
import { useIsWaiting } from "./useIsWaiting";

/** The games that the partner has put together, each group under its own name. */
export const NationalEventsSection = () =>
  siteConfig().features.nationalEvents ? <NationalEvents /> : null;

function NationalEvents() {
  const groups = useController(NationalEventsController, ({ groups }) => groups);
  useSectionWait(useIsWaiting(useController(NationalEventsController)));
  // Names may repeat.
  return groups.map((group) => (
    <NationalEvent key={`${group.name} ${group.matches[0]}`} group={group} />
  ));
}

function NationalEvent({ group }: { readonly group: NationalEventGroup }) {
  const list = useController(NationalEventsController);
  const listed = useController(NationalEventsController, ({ games }) => games);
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
      source="top_national_events"
    />
  );
}
