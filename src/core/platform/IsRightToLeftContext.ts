import { createContext } from "react";

/** In browsers the frame around the app says it, on phones the system does. */
export const IsRightToLeftContext = createContext(false);
