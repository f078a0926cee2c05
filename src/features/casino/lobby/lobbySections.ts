import type { ComponentType } from "react";
import type { CasinoLobby } from "@/core/navigation/pages";
import { CasinoTournamentsButton } from "../tournaments/components/CasinoTournamentsButton";

export interface LobbySectionProps {
  readonly lobby: CasinoLobby;
}

interface LobbySection {
  readonly id: string;
  readonly lobbies: readonly CasinoLobby[];
  /** Draws nothing where it has nothing to show. */
  readonly Section: ComponentType<LobbySectionProps>;
}

/** What stands between the banners and the categories, in this order. */
export const lobbyTops: readonly LobbySection[] = [
  { id: "tournaments", lobbies: ["slots", "live"], Section: CasinoTournamentsButton },
];

/** Rows of the tab "Lobby" above those of its categories, in this order. */
export const lobbyRows: readonly LobbySection[] = [];

export const sectionsOf = (sections: readonly LobbySection[], lobby: CasinoLobby) =>
  sections.filter(({ lobbies }) => lobbies.includes(lobby));
