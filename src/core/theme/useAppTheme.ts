/*
 * Passes the current theme's colours down the React tree; without a provider above it, a component
 * gets the default theme's.
 */
import { createContext, useContext } from "react";
import { defaultTheme } from "./allThemes";
import type { AppColors } from "./computeColors";

const Context = createContext<AppColors>(defaultTheme.colors);

export const AppThemeProvider = Context.Provider;

/** The current theme's colours by role. */
export const useAppTheme = (): AppColors => useContext(Context);
