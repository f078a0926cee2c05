/*
 * Merges the icon groups into one table; if two groups shared a name, the later spread would win.
 */
import { accountIcons } from "./accountIcons";
import { casinoIcons } from "./casinoIcons";
import { controlIcons } from "./controlIcons";
import { generalIcons } from "./generalIcons";
import { sportIcons } from "./sportIcons";

export const iconDrawings = {
  ...controlIcons,
  ...generalIcons,
  ...sportIcons,
  ...casinoIcons,
  ...accountIcons,
};

export type IconName = keyof typeof iconDrawings;
