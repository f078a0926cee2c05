import { useRef } from "react";
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollView,
  TextInput,
} from "react-native";

/** Below the field there may be its error, or the rules of a password. */
const wantedBelow = 96;

/**
 * For a form in a `ScrollView`: when the keyboard takes room from it, the field in use stays in
 * sight, with what stands right below.
 */
export function useFieldInSight() {
  const form = useRef<ScrollView>(null);
  const scrolled = useRef(0);

  const showField = () => {
    const field = TextInput.State.currentlyFocusedInput();
    field?.measureInWindow((_x, fieldTop, _width, fieldHeight) => {
      form.current?.getNativeScrollRef()?.measureInWindow((_x, top, _width, height) => {
        const hidden = fieldTop + fieldHeight + wantedBelow - (top + height);
        const way = Math.min(hidden, fieldTop - top);
        if (way > 0) form.current?.scrollTo({ y: scrolled.current + way });
      });
    });
  };
  return {
    ref: form,
    onLayout: showField,
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      scrolled.current = nativeEvent.contentOffset.y;
    },
    scrollEventThrottle: 16,
  };
}
