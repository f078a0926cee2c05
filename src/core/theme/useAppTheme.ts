import { createContext, useContext } from "react";
import { type AppColors, computeColors, seedsOf } from "./computeColors";

const Context = createContext<AppColors>(computeColors(seedsOf("dark", 260, "#D80D83")));

export const AppThemeProvider = Context.Provider;

/** The colours of the theme in force, by what they are for. */
export const useAppTheme = (): AppColors => useContext(Context);
