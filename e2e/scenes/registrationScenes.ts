import { registrationPageScenes } from "./registrationPageScenes";
import type { Scene } from "./Scene";

export const registrationScenes: Readonly<Record<string, Scene>> = {
  ...registrationPageScenes,
};
