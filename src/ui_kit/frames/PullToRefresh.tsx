import { RefreshControl, type RefreshControlProps } from "react-native";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { usePulledRefresh } from "./usePulledRefresh";

export interface PullToRefreshProps extends Omit<RefreshControlProps, "refreshing" | "onRefresh"> {
  readonly isRefreshing: boolean;
  readonly onRefresh: () => void;
}

/** Pull-to-refresh, as a list's `refreshControl`. */
export function PullToRefresh(props: PullToRefreshProps) {
  const { isRefreshing, onRefresh, ...rest } = props;
  const { iconSecondary, surfaceVariant } = useAppTheme();
  const [isShown, refresh] = usePulledRefresh(isRefreshing, onRefresh);
  return (
    <RefreshControl
      // The list passes its own style and content to its `refreshControl`.
      {...rest}
      refreshing={isShown}
      onRefresh={refresh}
      tintColor={iconSecondary}
      colors={[iconSecondary]}
      progressBackgroundColor={surfaceVariant}
    />
  );
}
