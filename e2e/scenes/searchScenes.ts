import type { Scene } from "./Scene";

export const searchScenes: Readonly<Record<string, Scene>> = {};
