import type { Scene } from "./Scene";

export const favoritesScenes: Readonly<Record<string, Scene>> = {};
