import type { KeyboardEvent } from "react";
import type { ViewProps } from "react-native";

/**
 * Makes Enter work on elements with the role "link": react-native-web leaves that to the browser, which
 * only does it for real `<a>` elements.
 */
export const linkKeys = {
  onKeyDown(event: KeyboardEvent<HTMLElement>) {
    if (event.key !== "Enter") return;
    // The click may move the focus to a new element, which would then get the key as well.
    event.preventDefault();
    event.stopPropagation();
    if (!event.repeat) event.currentTarget.click();
  },
} as ViewProps;
