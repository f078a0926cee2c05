/*
 * Gathers the casino scenes of six files into one record.
 */
import { casinoGameScenes } from "./casinoGameScenes";
import { casinoHighlightsScenes } from "./casinoHighlightsScenes";
import { casinoLobbyScenes } from "./casinoLobbyScenes";
import { casinoProductsScenes } from "./casinoProductsScenes";
import { casinoSearchScenes } from "./casinoSearchScenes";
import { casinoTournamentScenes } from "./casinoTournamentScenes";
import type { Scene } from "./Scene";

/**
 * Names must differ across the six records: with a duplicate, the later spread silently replaces
 * the earlier scene.
 */
export const casinoScenes: Readonly<Record<string, Scene>> = {
  ...casinoGameScenes,
  ...casinoHighlightsScenes,
  ...casinoLobbyScenes,
  ...casinoProductsScenes,
  ...casinoSearchScenes,
  ...casinoTournamentScenes,
};
