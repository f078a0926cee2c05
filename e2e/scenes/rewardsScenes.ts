/*
 * Supplies an empty record, so it adds no scenes.
 */
import type { Scene } from "./Scene";

export const rewardsScenes: Readonly<Record<string, Scene>> = {};
