import type { Scene } from "./Scene";

export const resultsScenes: Readonly<Record<string, Scene>> = {};
