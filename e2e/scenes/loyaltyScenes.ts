import type { Scene } from "./Scene";

export const loyaltyScenes: Readonly<Record<string, Scene>> = {};
