import type { Scene } from "./Scene";

export const appUpdateScenes: Readonly<Record<string, Scene>> = {};
