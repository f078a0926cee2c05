import { cssTransition } from "./cssTransition";
import { changeTime } from "./curves";

export const colorFade = cssTransition("background-color, border-color, color", changeTime);

/** Returns the colour unchanged: with the styles in `colorFade`, the browser animates it. */
export const useFadingColor = (color: string): string => color;
