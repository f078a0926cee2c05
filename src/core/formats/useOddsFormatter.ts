/*
 * Hands the player's odds formatter down the React tree; without a provider above them, components
 * get the decimal one built here.
 */
import { createContext, useContext } from "react";
import { OddsFormatter, oddsFormats } from "./OddsFormatter";

const usual = new OddsFormatter({
  oddsFormat: oddsFormats.decimal,
  ladder: new Map(),
  priceDecimals: 2,
});

const Context = createContext(usual);

export const OddsFormatterProvider = Context.Provider;

/** The formatter for the player's odds format. */
export const useOddsFormatter = (): OddsFormatter => useContext(Context);
