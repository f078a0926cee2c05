import type { Scene } from "./Scene";

export const achievementsScenes: Readonly<Record<string, Scene>> = {};
