import { depositScenes } from "./depositScenes";
import { paymentPageScenes } from "./paymentPageScenes";
import type { Scene } from "./Scene";
import { withdrawalScenes } from "./withdrawalScenes";

export const walletScenes: Readonly<Record<string, Scene>> = {
  ...paymentPageScenes,
  ...depositScenes,
  ...withdrawalScenes,
};
