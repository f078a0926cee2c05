import { type ComponentRef, useCallback, useLayoutEffect, useRef, useState } from "react";
import type { LayoutChangeEvent, View } from "react-native";

/**
 * Measures the view that gets `ref` and `onLayout`. The height is known before the first frame is
 * painted. `onLayout` alone would report it later, and the content that makes room for the view would
 * jump.
 */
export function useViewHeight() {
  const ref = useRef<ComponentRef<typeof View>>(null);
  const [height, setHeight] = useState(0);
  useLayoutEffect(() => {
    // Test renderers can't measure.
    const measured = ref.current?.getBoundingClientRect?.().height;
    if (measured) setHeight(measured);
  }, []);
  const onLayout = useCallback(
    ({ nativeEvent }: LayoutChangeEvent) => setHeight(nativeEvent.layout.height),
    [],
  );
  return { height, ref, onLayout };
}
