import { useLayoutEffect, useRef } from "react";
import { View, type ViewProps } from "react-native";

interface Props extends ViewProps {
  /** Whether an overlay covers it: then neither screen readers nor the keyboard reach it. */
  readonly isCovered: boolean;
}

/** Content that an alert, a sheet or a menu may cover. When uncovered, it gets back the focus. */
export function CoverableView({ isCovered, ...rest }: Props) {
  const view = useRef<View>(null);
  const focused = useRef<Element>(null);
  useLayoutEffect(() => {
    const element = view.current as unknown as HTMLElement;
    if (isCovered) {
      const active = document.activeElement;
      focused.current = active;
      element.inert = true;
      // `inert` doesn't blur a game's iframe, which would still get the keys.
      if (element.contains(active)) (active as HTMLElement).blur();
    } else if (element.inert) {
      element.inert = false;
      if (element.contains(focused.current)) {
        (focused.current as HTMLElement).focus({ preventScroll: true });
      }
    }
  }, [isCovered]);
  return <View {...rest} ref={view} aria-hidden={isCovered} />;
}
