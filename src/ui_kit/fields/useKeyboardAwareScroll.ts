import { useEffect, useRef, useState } from "react";
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollView,
  TextInput,
  type View,
} from "react-native";

/** Room below the field, for its error or the rules of a password. */
const wantedBelow = 96;

type Part = Pick<View, "measureInWindow">;

/** The scroll functions of all mounted forms; the last one is on top. */
const forms: ((part: Part) => void)[] = [];

/** Scrolls the top form until this part is visible. */
export const scrollFieldIntoView = (part: Part) => forms.at(-1)?.(part);

/**
 * For a form in a `ScrollView`: when the keyboard opens, scrolls so that the focused field stays
 * visible, with some room below it.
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
