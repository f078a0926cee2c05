import type { ViewProps } from "react-native";

/**
 * Handles taps on a box around a smaller control. Reacts to the click, not to the touch: browsers send
 * the click later, to whatever is at that point by then. If the layout had changed on the touch, the
 * click could press another button.
 */
export const boxTap = (onTap: () => void) => ({ onClick: onTap }) as ViewProps;
