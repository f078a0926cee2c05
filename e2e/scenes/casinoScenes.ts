import { casinoGameScenes } from "./casinoGameScenes";
import { casinoLobbyScenes } from "./casinoLobbyScenes";
import { casinoSearchScenes } from "./casinoSearchScenes";
import type { Scene } from "./Scene";

export const casinoScenes: Readonly<Record<string, Scene>> = {
  ...casinoGameScenes,
  ...casinoLobbyScenes,
  ...casinoSearchScenes,
};
