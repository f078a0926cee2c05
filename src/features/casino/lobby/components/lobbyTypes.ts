import type { CasinoLobby } from "@/core/navigation/pages";
import type { TypeOf } from "@/core/state/ControllerSource";
import { LiveCasinoLobbyController } from "../LiveCasinoLobbyController";
import type { LobbyCategories } from "../LobbyCategories";
import { SlotsLobbyController } from "../SlotsLobbyController";

/** The controller of each lobby. */
export const lobbyTypes: Readonly<Record<CasinoLobby, TypeOf<LobbyCategories>>> = {
  slots: SlotsLobbyController,
  live: LiveCasinoLobbyController,
};
