import type { CMSMenuModel } from "@/core/content/CMSMenuModel";
import type { IconName } from "@/ui_kit/pictures/AppIcon";

/** The arguments of a button's action. */
export interface ChapterTap {
  /** The button's place in analytics. */
  readonly place: string;
  /** The editors' title. All pages but casino games have one of their own, too. */
  readonly title?: string;
  /** What the editors link to: a link, the key of a product, or the id of a game. */
  readonly value: string;
  /** The menu items that the editors have put below it. */
  readonly children?: readonly CMSMenuModel[];
}

/** A button for something that the app knows: how it looks, who sees it, and what it does. */
export interface ChapterKind {
  /** The text key of its title, if the editors give it none. */
  readonly title: string;
  readonly icon: IconName;
  /** Its name in analytics. If missing, that's what it links to. */
  readonly type?: string;
  /** If missing, the button is shown in builds with games for real money. */
  readonly isShown?: (place: string) => boolean;
  /** Whether guests are asked to log in first. */
  readonly isForPlayers?: boolean;
  readonly open: (tap: ChapterTap) => void;
}

export const always = () => true;
