import type { Scene } from "./Scene";

export const chatScenes: Readonly<Record<string, Scene>> = {};
