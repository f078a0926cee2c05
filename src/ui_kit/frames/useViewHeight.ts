import { type ComponentRef, useCallback, useLayoutEffect, useRef, useState } from "react";
import type { LayoutChangeEvent, View } from "react-native";

/**
 * The height of the view that gets `ref` and `onLayout`. It is measured before the first frame is painted,
 * and `onLayout` alone would tell it after: what makes room for the view would jump.
 */
export function useViewHeight(initial = 0) {
  const ref = useRef<ComponentRef<typeof View>>(null);
  const [height, setHeight] = useState(initial);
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
