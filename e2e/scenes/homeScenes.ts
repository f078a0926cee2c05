import type { Scene } from "./Scene";

export const homeScenes: Readonly<Record<string, Scene>> = {};
