import type { Scene } from "./Scene";

export const registrationScenes: Readonly<Record<string, Scene>> = {};
