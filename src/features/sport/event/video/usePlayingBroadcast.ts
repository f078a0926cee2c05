import { NavigationRouteContext } from "@react-navigation/native";
import { useContext } from "react";
import { useTopPage } from "@/core/navigation/useTopPage";
import { useController } from "@/core/state/useController";
import type { BroadcastSource } from "./BroadcastSource";
import { PartnerStreamsController } from "./PartnerStreamsController";

/** What plays of this game, if its page has the room for it: a page below others has none. */
export function usePlayingBroadcast(gameId: number): BroadcastSource | undefined {
  const route = useContext(NavigationRouteContext);
  const top = useTopPage();
  const selected = useController(PartnerStreamsController, ({ selected }) => selected);
  return selected?.gameId === gameId && route?.key === top?.key ? selected : undefined;
}
