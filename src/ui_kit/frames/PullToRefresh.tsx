import { RefreshControl, type RefreshControlProps } from "react-native";
import { useAppTheme } from "@/core/theme/useAppTheme";

export interface PullToRefreshProps extends Omit<RefreshControlProps, "refreshing" | "onRefresh"> {
  readonly isRefreshing: boolean;
  readonly onRefresh: () => void;
}

/** Pulling a list down has it ask for everything anew: its `refreshControl`. */
export function PullToRefresh({ isRefreshing, ...rest }: PullToRefreshProps) {
  const { iconSecondary, surfaceVariant } = useAppTheme();
  return (
    <RefreshControl
      // The list hands its own style and content through.
      {...rest}
      refreshing={isRefreshing}
      tintColor={iconSecondary}
      colors={[iconSecondary]}
      progressBackgroundColor={surfaceVariant}
    />
  );
}
