import { useEffect, useRef, useState } from "react";
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollView,
  TextInput,
  type View,
} from "react-native";

/** Below the field there may be its error, or the rules of a password. */
const wantedBelow = 96;

type Part = Pick<View, "measureInWindow">;

/** What scrolls the forms that are open; the last one is on top. */
const forms: ((part: Part) => void)[] = [];

/** Scrolls the form on top to a part of it that isn't in sight. */
export const scrollFieldIntoView = (part: Part) => forms.at(-1)?.(part);

/**
 * For a form in a `ScrollView`: when the keyboard takes room from it, the field in use stays in
 * sight, with what stands right below.
 */
export function useKeyboardAwareScroll() {
  const form = useRef<ScrollView>(null);
  const scrolled = useRef(0);

  const [scrollTo] = useState(() => (part: Part) => {
    part.measureInWindow((_x, partTop, _width, partHeight) => {
      form.current?.getNativeScrollRef()?.measureInWindow((_x, top, _width, height) => {
        const hidden = partTop + partHeight + wantedBelow - (top + height);
        const way = Math.min(Math.max(hidden, 0), partTop - top);
        if (way !== 0) form.current?.scrollTo({ y: scrolled.current + way });
      });
    });
  });
  useEffect(() => {
    forms.push(scrollTo);
    return () => void forms.splice(forms.indexOf(scrollTo), 1);
  }, [scrollTo]);

  const showField = () => {
    const field = TextInput.State.currentlyFocusedInput();
    if (field) scrollTo(field);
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
