import { createContext, type Ref, useContext } from "react";
import type { View } from "react-native";

interface DialogTitle {
  readonly id?: string;
  readonly ref?: Ref<View>;
}

const Context = createContext<DialogTitle>({});

export const DialogTitleProvider = Context.Provider;

/** For the view that says what has opened: the dialog bears its name, and screen readers begin there. */
export const useDialogTitle = () => ({
  ...useContext(Context),
  accessible: true,
  tabIndex: -1 as const,
});
