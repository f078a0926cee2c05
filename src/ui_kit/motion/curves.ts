import { Easing } from "react-native";

/** Easing curves: for changes in place, for what enters, and for what leaves. */
export const curves = {
  change: Easing.bezier(0.42, 0, 0.58, 1),
  arrive: Easing.bezier(0, 0, 0.2, 1),
  leave: Easing.bezier(0.4, 0, 1, 1),
  linear: Easing.linear,
};

/** Duration in ms of all changes in place: backgrounds, borders, switches, chevrons, sections. */
export const changeTime = 300;
