import { setCurrencyConfigs } from "@/core/session/currencyConfigs";
import { setCurrentCurrency } from "@/core/session/currentCurrency";

/** Switches the player to a currency with eight decimals. */
export function holdBitcoin() {
  setCurrencyConfigs([{ id: 1, name: "Bitcoin", isoLong: "BTC", rounding: 8, rate: 1 }]);
  setCurrentCurrency("BTC");
}
