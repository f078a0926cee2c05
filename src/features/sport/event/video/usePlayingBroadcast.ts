import { NavigationRouteContext } from "@react-navigation/native";
import { useContext } from "react";
import { useTopPage } from "@/core/navigation/useTopPage";
import { useController } from "@/core/state/useController";
import type { BroadcastSource } from "./BroadcastSource";
import { PartnerStreamsController } from "./PartnerStreamsController";

/**
 * The playing stream of this game; `undefined` unless the game's page is on top. On other pages, the
 * small video shows it.
 */
export function usePlayingBroadcast(gameId: number): BroadcastSource | undefined {
  const route = useContext(NavigationRouteContext);
  const top = useTopPage();
  const selected = useController(PartnerStreamsController, ({ selected }) => selected);
  return selected?.gameId === gameId && route?.key === top?.key ? selected : undefined;
}
