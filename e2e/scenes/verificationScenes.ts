/*
 * Holds no scenes, so merging it adds no names.
 */
import type { Scene } from "./Scene";

export const verificationScenes: Readonly<Record<string, Scene>> = {};
