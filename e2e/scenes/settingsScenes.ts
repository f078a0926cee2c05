import type { Scene } from "./Scene";

export const settingsScenes: Readonly<Record<string, Scene>> = {};
