import { type ComponentType, type ReactNode, useLayoutEffect } from "react";
import { View, type ViewProps } from "react-native";
import { IsRightToLeftContext } from "./IsRightToLeftContext";

interface Props {
  readonly isRightToLeft: boolean;
  readonly children: ReactNode;
}

/** `dir` only exists in React Native for the web. */
const DirectedView = View as ComponentType<ViewProps & { readonly dir?: "ltr" | "rtl" }>;

/** Sets the reading direction of all its children. */
export function DirectionFrame({ isRightToLeft, children }: Props) {
  const dir = isRightToLeft ? "rtl" : "ltr";
  useLayoutEffect(() => {
    document.documentElement.dir = dir;
  }, [dir]);
  return (
    <IsRightToLeftContext value={isRightToLeft}>
      <DirectedView dir={dir} style={{ flex: 1 }}>
        {children}
      </DirectedView>
    </IsRightToLeftContext>
  );
}
