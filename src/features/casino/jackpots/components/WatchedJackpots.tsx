import type { ReactNode } from "react";
import { View } from "react-native";
import { useController } from "@/core/state/useController";
import { useWhileInSight } from "../../components/useWhileInSight";
import { JackpotController } from "../JackpotController";

/** Around all that shows jackpots: they grow while the player sees it, or where it will stand. */
export function WatchedJackpots({ children }: { readonly children: ReactNode }) {
  const { watch } = useController(JackpotController);
  const ref = useWhileInSight(watch, 0);
  return <View ref={ref}>{children}</View>;
}
