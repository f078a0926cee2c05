import { createContext } from "react";

/** What the player searches for: names below it let that stand out. */
export const SearchedText = createContext("");
