import { type ComponentType, type ReactNode, useLayoutEffect } from "react";
import { View, type ViewProps } from "react-native";
import { IsRightToLeftContext } from "./IsRightToLeftContext";

interface Props {
  readonly isRightToLeft: boolean;
  readonly children: ReactNode;
}

/** Only the browser's React Native has this property. */
const DirectedView = View as ComponentType<ViewProps & { readonly dir?: "ltr" | "rtl" }>;

/** The direction in which all within it is read. */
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
