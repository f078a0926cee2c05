import { createContext, useContext } from "react";

const Context = createContext(true);

export const PageShownProvider = Context.Provider;

/** False while another main tab covers the page. What moves by itself can rest then. */
export const useIsPageShown = (): boolean => useContext(Context);
