import type { Scene } from "./Scene";

export const onboardingScenes: Readonly<Record<string, Scene>> = {};
