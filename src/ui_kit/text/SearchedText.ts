import { createContext } from "react";

/** The player's search, for the `SearchableText`s below the provider. */
export const SearchedText = createContext("");
