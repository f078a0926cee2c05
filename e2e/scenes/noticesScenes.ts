import type { Scene } from "./Scene";

export const noticesScenes: Readonly<Record<string, Scene>> = {};
