import { createContext, useContext } from "react";
import { OddsFormatter, oddsFormats } from "./OddsFormatter";

const usual = new OddsFormatter({
  oddsFormat: oddsFormats.decimal,
  ladder: new Map(),
  priceDecimals: 2,
});

const Context = createContext(usual);

export const OddsFormatterProvider = Context.Provider;

/** Writes prices the player's way. */
export const useOddsFormatter = (): OddsFormatter => useContext(Context);
