import type { Scene } from "./Scene";

export const developerScenes: Readonly<Record<string, Scene>> = {};
