import { type ReactNode, useRef, useState } from "react";
import { type LayoutChangeEvent, View } from "react-native";
import { useWhileUncovered } from "@/core/navigation/ViewVisibility";
import { after } from "@/core/time/timers";

/**
 * In ms. After this time on the page, the player may be reading or about to tap, so nothing moves up any
 * more.
 */
const settleTime = 1000;

/**
 * For a part of a page that may turn out empty after its skeleton was shown. It keeps its height until the
 * page is covered, so that what is below doesn't move up under the player's finger.
 */
export function CollapseWhenHidden({ children }: { readonly children: ReactNode }) {
  const isSettled = useRef(false);
  const height = useRef(0);
  const [minHeight, setMinHeight] = useState(0);
  useWhileUncovered(() => {
    const stop = after(settleTime, () => {
      isSettled.current = true;
      setMinHeight(height.current);
    });
    return () => {
      stop();
      isSettled.current = false;
      setMinHeight(0);
    };
  });
  const onLayout = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    height.current = layout.height;
    if (isSettled.current && layout.height > 0) setMinHeight(layout.height);
  };
  return (
    <View style={{ minHeight }}>
      <View onLayout={onLayout}>{children}</View>
    </View>
  );
}
