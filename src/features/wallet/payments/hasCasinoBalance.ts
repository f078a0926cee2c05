import { walletValues } from "@/core/brand/walletValues";
import { hasCasino } from "@/core/config/hasCasino";

/** Most brands have one balance for everything: what is paid into another is lost from sight. */
export const hasCasinoBalance = (): boolean => walletValues.hasCasinoBalance && hasCasino();
