import type { Scene } from "./Scene";

export const betslipScenes: Readonly<Record<string, Scene>> = {};
