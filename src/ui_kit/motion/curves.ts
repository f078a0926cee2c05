import { Easing } from "react-native";

/** How things move: what changes in place, what arrives, what leaves. */
export const curves = {
  change: Easing.bezier(0.42, 0, 0.58, 1),
  arrive: Easing.bezier(0, 0, 0.2, 1),
  leave: Easing.bezier(0.4, 0, 1, 1),
  linear: Easing.linear,
};

/** Milliseconds of every change in place: fills, borders, switches, chevrons, sections. */
export const changeTime = 300;
