import { createContext, useContext } from "react";

const Context = createContext(() => {});

export const OpenMainDrawerProvider = Context.Provider;

/** Opens the menu beside the main tabs; does nothing on other pages. */
export const useOpenMainDrawer = () => useContext(Context);
