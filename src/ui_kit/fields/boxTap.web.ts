import type { ViewProps } from "react-native";

/**
 * Handles taps on a box around a smaller control. It waits for the click: browsers send that after the
 * touch has ended, to whatever is there by then. If the layout changed on the touch, the click could
 * press another button.
 */
export const boxTap = (onTap: () => void) => ({ onClick: onTap }) as ViewProps;
