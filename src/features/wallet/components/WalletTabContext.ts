import { createContext, useContext } from "react";

/** Whether a view stands below the wallet's tabs, not on a page of its own. */
export const WalletTabContext = createContext(false);

export const useIsWalletTab = () => useContext(WalletTabContext);
