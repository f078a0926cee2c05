import type { Scene } from "./Scene";

export const myBetsScenes: Readonly<Record<string, Scene>> = {};
