import { depositScenes } from "./depositScenes";
import type { Scene } from "./Scene";

export const walletScenes: Readonly<Record<string, Scene>> = {
  ...depositScenes,
};
