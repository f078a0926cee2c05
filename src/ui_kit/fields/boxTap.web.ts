import type { ViewProps } from "react-native";

/**
 * Browsers make a click of a touch after it has ended, on whatever lies there by then. So nothing may
 * move before the click: it could press the button that takes the place of the box.
 */
export const boxTap = (onTap: () => void) => ({ onClick: onTap }) as ViewProps;
