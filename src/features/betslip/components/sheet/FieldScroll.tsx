/*
 * Lets the caller's ref and handlers work beside those of `useKeyboardAwareScroll` on the same
 * scroll view, with the hook served first each time.
 */
import type { Ref } from "react";
import { ScrollView, type ScrollViewProps } from "react-native";
import { useKeyboardAwareScroll } from "@/ui_kit/fields/useKeyboardAwareScroll";

interface Props extends ScrollViewProps {
  readonly ref?: Ref<ScrollView>;
}

/** Scroll view for lists with input fields: keeps the focused one above the keyboard. */
export function FieldScroll({ ref, onLayout, onScroll, ...rest }: Props) {
  // These props are spread after `rest`, so the hook wins where both set the same one. The ref and
  // the two handlers below come later still and serve both sides.
  const scrollProps = useKeyboardAwareScroll();
  return (
    <ScrollView
      {...rest}
      {...scrollProps}
      ref={(view) => {
        if (scrollProps.ref) scrollProps.ref.current = view;
        // This callback is new on each render, so React calls the old one with null and the new
        // one with the view. A function passed as `ref` has to cope with that.
        if (typeof ref === "function") ref(view);
        else if (ref) ref.current = view;
      }}
      onLayout={(event) => {
        scrollProps.onLayout?.();
        onLayout?.(event);
      }}
      onScroll={(event) => {
        scrollProps.onScroll?.(event);
        onScroll?.(event);
      }}
    />
  );
}
