import { useLayoutEffect, useRef } from "react";
import { View, type ViewProps } from "react-native";

interface Props extends ViewProps {
  /** Something lies over it: neither a screen reader nor a keyboard reaches it. */
  readonly isCovered: boolean;
}

/** What an alert, a sheet or a menu may come to lie over. Then the focus finds back to where it was. */
export function CoverableView({ isCovered, ...rest }: Props) {
  const view = useRef<View>(null);
  const focused = useRef<Element>(null);
  useLayoutEffect(() => {
    const element = view.current as unknown as HTMLElement;
    if (isCovered) {
      const active = document.activeElement;
      focused.current = active;
      element.inert = true;
      // A game in its own frame would go on hearing the keys.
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
