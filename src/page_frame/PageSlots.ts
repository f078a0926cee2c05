import { type ComponentType, createContext, type ReactNode, useContext } from "react";
import type { RouteParams } from "@/core/navigation/openPage";
import type { GameListSubscription } from "@/core/sport/GameListSubscription";
import type { PageFrame } from "./PageFrame";

/**
 * Parts of a page that use features, which this folder can't import. `shell` provides them; a view that
 * is rendered alone, as in a test, does without.
 */
export interface PageSlots {
  /**
   * Shown above an app bar's title: the site's clock, or the line that a page passes as `clock`, and
   * notices such as a pending identity check.
   */
  readonly AppBarStrips: ComponentType<{ readonly clock?: ReactNode }>;
  /** Opens the menu, on a main tab. */
  readonly MenuButton: ComponentType;
  /** Around a page's content: the betslip's bar, the chat's button, the site's popups. */
  readonly PageSurroundings: ComponentType<{
    readonly page: RouteParams;
    readonly kind: PageFrame["kind"];
    readonly children: ReactNode;
  }>;
  /** The prices on the banner of a game. */
  readonly BannerPrices: ComponentType<{
    readonly gameId: number;
    readonly games: GameListSubscription;
  }>;
}

const Context = createContext<PageSlots>({
  AppBarStrips: ({ clock }) => clock,
  MenuButton: () => null,
  PageSurroundings: ({ children }) => children,
  BannerPrices: () => null,
});

export const PageSlotsProvider = Context.Provider;

export const usePageSlots = (): PageSlots => useContext(Context);
