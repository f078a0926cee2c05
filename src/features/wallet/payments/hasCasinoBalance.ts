import { walletValues } from "@/core/brand/walletValues";
import { hasCasino } from "@/core/config/hasCasino";

/**
 * Most brands have one balance for everything: money deposited to a separate casino balance would be
 * invisible.
 */
export const hasCasinoBalance = (): boolean => walletValues.hasCasinoBalance && hasCasino();
