import type { ReactNode } from "react";
import { View } from "react-native";
import { useController } from "@/core/state/useController";
import { useWhileVisible } from "../../components/useWhileVisible";
import { JackpotController } from "../JackpotController";

/**
 * Wrap it around whatever shows jackpots: their amounts update while it's on the screen, even while it's
 * still empty.
 */
export function WatchedJackpots({ children }: { readonly children: ReactNode }) {
  const { watch } = useController(JackpotController);
  const ref = useWhileVisible(watch, 0);
  return <View ref={ref}>{children}</View>;
}
