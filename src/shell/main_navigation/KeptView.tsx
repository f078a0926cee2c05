import { type ReactNode, useEffect, useState } from "react";
import { StyleSheet, View, type ViewStyle } from "react-native";
import { Rest, RestProvider } from "@/core/state/Rest";
import { PageShownProvider, useIsPageShown } from "./useIsPageShown";

interface Props {
  readonly isShown: boolean;
  /** Made once, so that to show and to hide it doesn't draw it. */
  readonly children: ReactNode;
}

/** Keeps a view as the player left it while another one lies over it. Meanwhile it rests. */
export function KeptView({ isShown, children }: Props) {
  const [rest] = useState(() => new Rest());
  const isSeen = useIsPageShown() && isShown;
  useEffect(() => (isSeen ? rest.interrupt() : undefined), [rest, isSeen]);
  return (
    <View aria-hidden={!isShown} style={[styles.view, !isShown && styles.hidden]}>
      <RestProvider value={rest}>
        <PageShownProvider value={isSeen}>{children}</PageShownProvider>
      </RestProvider>
    </View>
  );
}

// Browsers keep the picture of what may change so. React Native's types don't know of it.
const ownLayer = { willChange: "opacity" } as ViewStyle;

const styles = StyleSheet.create({
  view: { ...StyleSheet.absoluteFill, ...ownLayer },
  // Without `display: none`, its lists keep their size and their place.
  hidden: { opacity: 0, zIndex: -1 },
});
