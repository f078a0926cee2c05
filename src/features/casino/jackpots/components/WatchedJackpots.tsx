import type { ReactNode } from "react";
import { View } from "react-native";
import { useController } from "@/core/state/useController";
import { useWhileVisible } from "../../components/useWhileVisible";
import { JackpotController } from "../JackpotController";

/** Around all that shows jackpots: they grow while the player sees it, or where it will stand. */
export function WatchedJackpots({ children }: { readonly children: ReactNode }) {
  const { watch } = useController(JackpotController);
  const ref = useWhileVisible(watch, 0);
  return <View ref={ref}>{children}</View>;
}
