import type { Scene } from "./Scene";

export const casinoScenes: Readonly<Record<string, Scene>> = {};
