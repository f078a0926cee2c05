import { useEffect, useState } from "react";
import { RefreshControl, type RefreshControlProps } from "react-native";
import { useAppTheme } from "@/core/theme/useAppTheme";

interface Props extends Omit<RefreshControlProps, "refreshing" | "onRefresh"> {
  readonly isRefreshing: boolean;
  readonly onRefresh: () => void;
}

/** Pull-to-refresh on phones, as a list's `refreshControl`. */
export function PullToRefresh({ isRefreshing, onRefresh, ...rest }: Props) {
  const { iconSecondary, surfaceVariant } = useAppTheme();
  const [isPulled, setPulled] = useState(false);
  useEffect(() => {
    if (isPulled && !isRefreshing) setPulled(false);
  }, [isPulled, isRefreshing]);
  return (
    <RefreshControl
      // The list passes its own style and content to its `refreshControl`.
      {...rest}
      // Shown only after a pull: on background refreshes it would shift the list under the finger.
      refreshing={isPulled && isRefreshing}
      onRefresh={() => {
        onRefresh();
        setPulled(true);
      }}
      tintColor={iconSecondary}
      colors={[iconSecondary]}
      progressBackgroundColor={surfaceVariant}
    />
  );
}
