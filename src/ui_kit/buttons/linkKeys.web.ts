import type { KeyboardEvent } from "react";
import type { ViewProps } from "react-native";

/**
 * For whatever has the role "link". react-native-web leaves Enter to the browser there, which opens
 * only real `<a>` elements.
 */
export const linkKeys = {
  onKeyDown(event: KeyboardEvent<HTMLElement>) {
    if (event.key !== "Enter") return;
    // What the click opens may take the focus, and would get the key, too.
    event.preventDefault();
    event.stopPropagation();
    if (!event.repeat) event.currentTarget.click();
  },
} as ViewProps;
