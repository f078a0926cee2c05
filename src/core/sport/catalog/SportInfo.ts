import type { sportRows } from "./sportRows";

/** Our own sport icons; related sports share one. */
export type SportIconName = (typeof sportRows)[number][1];

/** The app's own data on a sport. The backend only sends its id and alias. */
export interface SportInfo {
  /** `undefined` for an unknown sport; -1 for popular games of all sports. */
  readonly id: number | undefined;
  /** The text key of its name; empty where it has none. */
  readonly name: string;
  /** The backend's name for the sport, such as "IceHockey". Links to the web site contain it, too. */
  readonly alias: string | undefined;
  readonly icon: SportIconName;
  /** Whether live games have a drawn pitch to follow them on. */
  readonly hasLiveVisual: boolean;
  /** Whether live games have an animation, which is preferred to the pitch. */
  readonly hasLiveAnimation: boolean;
  readonly topGamesImage: string | undefined;
  readonly swipeCardImage: string | undefined;
  /** How many numbered variants of the swipe card's picture there are. */
  readonly swipeCardVariants: number;
}
