import { createContext, useContext } from "react";
import { defaultTheme } from "./allThemes";
import type { AppColors } from "./computeColors";

const Context = createContext<AppColors>(defaultTheme.colors);

export const AppThemeProvider = Context.Provider;

/** The colours of the theme in force, by what they are for. */
export const useAppTheme = (): AppColors => useContext(Context);
