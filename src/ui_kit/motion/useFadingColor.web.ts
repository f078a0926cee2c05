import { cssTransition } from "./cssTransition";
import { changeTime } from "./curves";

export const colorFade = cssTransition("background-color, border-color, color", changeTime);

/** The browser does the fading. */
export const useFadingColor = (color: string): string => color;
