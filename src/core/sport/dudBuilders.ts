import { partnerConfig } from "@/core/backend/PartnerConfig";
import { siteConfig } from "@/core/config/siteConfig";
import type { GameFields } from "./GameModel";

const football = 1;

/** A game that is being played. */
const live = 1;

const settings = () => siteConfig().bettingOptions.bettingModes.dudBuilder;

/** Whether the external bet builder is on: a provider's page that combines outcomes of one game. */
export const isDudBuilderEnabled = (): boolean =>
  partnerConfig().dudBuilderEnabled && settings().enabled;

/** Whether this sport has the native bet builder: the app's own pages, with prices of the backend. */
export const isNativeDudBuilderSport = (sportId: number): boolean =>
  partnerConfig().dudBuilderIhEnabled && settings().nativeAllowed && sportId === football;

/** Whether the external bet builder has a page for this game. */
export function isDudBuilderAvailableForGame({
  sport,
  type,
  sportcastId,
}: Pick<GameFields, "sport" | "type" | "sportcastId">): boolean {
  const { enabledSports } = settings();
  return (
    isDudBuilderEnabled() &&
    !isNativeDudBuilderSport(sport.id) &&
    type !== live &&
    sportcastId !== 0 &&
    (enabledSports.length === 0 || enabledSports.includes(sport.id))
  );
}
