import type { CMSMenuModel } from "@/core/content/CMSMenuModel";
import type { IconName } from "@/ui_kit/pictures/AppIcon";

/** The arguments of a button's action. */
export interface ChapterTap {
  /** Where the button is, for analytics, such as "left_drawer". */
  readonly place: string;
  /**
   * The title that the editors have given the button, for the page that it opens. Most pages have a
   * default title.
   */
  readonly title?: string;
  /**
   * The button's target, as the editors have set it: a link, the key of a product, or the id of a game.
   */
  readonly value: string;
  /** The items below this one in the editors' menu. */
  readonly children?: readonly CMSMenuModel[];
}

/** A kind of menu button that the app knows: how it looks, who sees it, and what it does. */
export interface ChapterKind {
  /** The text key of its title, if the editors give it none. */
  readonly title: string;
  readonly icon: IconName;
  /** The button's type in analytics. By default, it's the value that the button links to. */
  readonly type?: string;
  /** If missing, the button is shown in builds with games for real money. */
  readonly isShown?: (place: string) => boolean;
  /** Whether guests are asked to log in first. */
  readonly isForPlayers?: boolean;
  readonly open: (tap: ChapterTap) => void;
}

export const always = () => true;
