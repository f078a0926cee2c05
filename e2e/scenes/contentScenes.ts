import type { Scene } from "./Scene";

export const contentScenes: Readonly<Record<string, Scene>> = {};
