import type { sportRows } from "./sportRows";

/** The icons of our own set that sports use; related sports share one. */
export type SportIconName = (typeof sportRows)[number][1];

/** What the app knows of a sport. The backend tells no more than its id and alias. */
export interface SportInfo {
  /** Nothing for a sport that the catalogue doesn't know; -1 for the popular games of all sports. */
  readonly id: number | undefined;
  /** The text key of its name; empty where it has none. */
  readonly name: string;
  /** As the backend and the links of the web site spell it. */
  readonly alias: string | undefined;
  readonly icon: SportIconName;
  /** Whether running games can be followed as a drawn pitch. */
  readonly hasLiveVisual: boolean;
  /** Whether running games can be followed as an animation, which is preferred. */
  readonly hasLiveAnimation: boolean;
  readonly topGamesImage: string | undefined;
  readonly swipeCardImage: string | undefined;
  /** How many numbered variants of the swipe card's picture there are. */
  readonly swipeCardVariants: number;
}
