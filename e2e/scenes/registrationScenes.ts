/*
 * Merges five groups of scenes into one record under their own names; if two groups used the same
 * name, the one spread later would win.
 */
import { formFieldScenes } from "./formFieldScenes";
import { newcomerScenes } from "./newcomerScenes";
import { recoveryScenes } from "./recoveryScenes";
import { registrationCheckScenes } from "./registrationCheckScenes";
import { registrationPageScenes } from "./registrationPageScenes";
import type { Scene } from "./Scene";

export const registrationScenes: Readonly<Record<string, Scene>> = {
  ...formFieldScenes,
  ...registrationPageScenes,
  ...registrationCheckScenes,
  ...recoveryScenes,
  ...newcomerScenes,
};
