import { type ReactNode, useEffect, useMemo } from "react";
import { StyleSheet, View } from "react-native";
import { ControllerSourceProvider, useControllerSource } from "@/core/state/ControllerSource";
import { hiddenTab } from "@/shell/main_navigation/hiddenTab";
import { TabControllers } from "@/shell/main_navigation/TabControllers";
import { PageShownProvider, useIsPageShown } from "@/shell/main_navigation/useIsPageShown";

interface Props {
  readonly isShown: boolean;
  /** Made once, so that showing and hiding doesn't draw it. */
  readonly children: ReactNode;
}

/** Keeps a view as the player left it while another one lies over it. Meanwhile it rests. */
export function KeptView({ isShown, children }: Props) {
  const source = useControllerSource();
  const controllers = useMemo(() => new TabControllers(source), [source]);
  const isPageShown = useIsPageShown();
  useEffect(() => (isShown ? controllers.show() : undefined), [controllers, isShown]);
  return (
    <View aria-hidden={!isShown} style={[StyleSheet.absoluteFill, !isShown && hiddenTab]}>
      <ControllerSourceProvider value={controllers}>
        <PageShownProvider value={isShown && isPageShown}>{children}</PageShownProvider>
      </ControllerSourceProvider>
    </View>
  );
}
