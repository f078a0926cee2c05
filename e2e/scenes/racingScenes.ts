import type { Scene } from "./Scene";

export const racingScenes: Readonly<Record<string, Scene>> = {};
