import type { Scene } from "./Scene";

export const webScenes: Readonly<Record<string, Scene>> = {};
