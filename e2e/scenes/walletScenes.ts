/*
 * Merges the scenes of seven files into one record. When two files use the same name, the later
 * spread wins without an error, so names must differ between them.
 */
import { balanceScenes } from "./balanceScenes";
import { cryptoWalletScenes } from "./cryptoWalletScenes";
import { depositScenes } from "./depositScenes";
import { investScenes } from "./investScenes";
import { paymentPageScenes } from "./paymentPageScenes";
import type { Scene } from "./Scene";
import { stakingScenes } from "./stakingScenes";
import { withdrawalScenes } from "./withdrawalScenes";

export const walletScenes: Readonly<Record<string, Scene>> = {
  ...paymentPageScenes,
  ...depositScenes,
  ...balanceScenes,
  ...withdrawalScenes,
  ...stakingScenes,
  ...investScenes,
  ...cryptoWalletScenes,
};
