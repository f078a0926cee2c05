/*
 * Builds the openers when the module loads, but opens nothing yet: each call hands its page to
 * `requireLogin` as the action to run. The mini games share one page and differ only in the `game`
 * argument.
 */
import { openPage } from "./openPage";
import type { MiniGame } from "./pages";
import { requireLogin } from "./requireLogin";

// What a link opens for players alone. Guests are asked to log in first.

const forPlayers = (open: () => void) => () => requireLogin(open, "deeplink");

const miniGame = (game: MiniGame) => forPlayers(() => openPage("MiniGamePage", { game }));

export const openUserAccountLink = forPlayers(() => openPage("DocumentsPage"));
export const openAchievementsLink = forPlayers(() => openPage("AchievementsPage"));
export const openPinnacleLink = forPlayers(() => openPage("PinnaclePage"));

export const openCryptoKestromLink = miniGame("cryptoKestrom");
export const openDrolunLink = miniGame("drolun");
/**
 * Opens `zumbro`; the game `winWheel` belongs to `openWinWheelGameLink`.
 */
export const openWinWheelLink = miniGame("zumbro");
export const openWinWheelGameLink = miniGame("winWheel");
export const openWonderWheelLink = miniGame("wheel");
export const openWheelGameKestromLink = miniGame("wheelKestrom");
export const openWheelGameCupLink = miniGame("wheelCup");
