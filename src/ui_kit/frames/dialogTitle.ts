import { createContext, type Ref, useContext } from "react";
import type { View } from "react-native";

interface DialogTitle {
  readonly id?: string;
  readonly ref?: Ref<View>;
}

const Context = createContext<DialogTitle>({});

export const DialogTitleProvider = Context.Provider;

/** Props for the title of a dialog: it names the dialog, and screen readers start there. */
export const useDialogTitle = () => ({
  ...useContext(Context),
  accessible: true,
  tabIndex: -1 as const,
});
