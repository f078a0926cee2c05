import { createContext } from "react";

/** Only used in browsers, where `DirectionFrame` sets it. On phones the system knows the direction. */
export const IsRightToLeftContext = createContext(false);
