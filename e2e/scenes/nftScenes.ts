import type { Scene } from "./Scene";

export const nftScenes: Readonly<Record<string, Scene>> = {};
