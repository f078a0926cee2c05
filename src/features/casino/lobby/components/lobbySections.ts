/*
 * Decides which sections of other features a lobby shows, and in which order. One table serves the
 * area above the tabs' content and the other the rows of the lobby's tab; `sectionsOf` picks the
 * entries for one lobby. The views render what they get, so a new section needs just an entry.
 */
import type { ComponentType } from "react";
import type { CasinoLobby } from "@/core/navigation/pages";
import { JackpotsButton } from "../../jackpots/components/JackpotsButton";
import { AIRecommendedSlots } from "../../recommended/components/AIRecommendedSlots";
import { RecentCasinoGamesSection } from "../../recommended/components/RecentCasinoGamesSection";
import { SuggestedCasinoGamesSection } from "../../recommended/components/SuggestedCasinoGamesSection";
import { CasinoTournamentsButton } from "../../tournaments/components/CasinoTournamentsButton";
import { CasinoLastBigWinSection } from "../../wins/components/CasinoLastBigWinSection";

export interface LobbySectionProps {
  readonly lobby: CasinoLobby;
}

interface LobbySection {
  /**
   * Used as a React key or as the id of a grid row. Rows of categories are in the same grid, so an
   * id in `lobbyRows` mustn't equal that of a category.
   */
  readonly id: string;
  readonly lobbies: readonly CasinoLobby[];
  /** Has to render nothing if it has no content. */
  readonly Section: ComponentType<LobbySectionProps>;
}

/** Sections between the banners and the categories, in this order. */
export const lobbyTops: readonly LobbySection[] = [
  { id: "tournaments", lobbies: ["slots", "live"], Section: CasinoTournamentsButton },
  { id: "jackpots", lobbies: ["slots"], Section: JackpotsButton },
  { id: "wins", lobbies: ["slots"], Section: CasinoLastBigWinSection },
];

/** Rows of the tab "Lobby" above those of its categories, in this order. */
export const lobbyRows: readonly LobbySection[] = [
  { id: "recent", lobbies: ["slots", "live"], Section: RecentCasinoGamesSection },
  { id: "suggested", lobbies: ["slots"], Section: SuggestedCasinoGamesSection },
  { id: "recommended", lobbies: ["slots"], Section: AIRecommendedSlots },
];

/**
 * Keeps the order of the table. `lobbyRows` gives three sections for the slots and one for the
 * live casino, and the lobby's view also uses that number as its first count of rendered rows.
 */
export const sectionsOf = (sections: readonly LobbySection[], lobby: CasinoLobby) =>
  sections.filter(({ lobbies }) => lobbies.includes(lobby));
