import { cssTransition } from "./cssTransition";
import { changeTime } from "./curves";

export const colorFade = cssTransition("background-color, border-color, color", changeTime);

/** Unchanged: `colorFade` makes the browser fade it. */
export const useFadingColor = (color: string): string => color;
