import type { CMSMenuModel } from "@/core/content/CMSMenuModel";
import type { IconName } from "@/ui_kit/pictures/AppIcon";

/** What a tap on a button knows of it. */
export interface ChapterTap {
  /** Where the button stands, for the statistics. */
  readonly place: string;
  /** As the site's editors call it; other pages than casino games have a title of their own, too. */
  readonly title?: string;
  /** What the editors link to: a link, the key of a product, or the id of a game. */
  readonly value: string;
  /** What the editors have put beneath it. */
  readonly children?: readonly CMSMenuModel[];
}

/** A button that the app knows by what it leads to: how it looks, who sees it and what it does. */
export interface ChapterKind {
  /** The key of its title, where the editors give it none. */
  readonly title: string;
  readonly icon: IconName;
  /** Its name in the statistics. Without one, what it leads to stands there. */
  readonly type?: string;
  /** Without it, the button belongs to builds with games for real money. */
  readonly isShown?: (place: string) => boolean;
  /** Guests are asked to log in first. */
  readonly isForPlayers?: boolean;
  readonly open: (tap: ChapterTap) => void;
}

export const always = () => true;
