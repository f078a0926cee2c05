/*
 * Fills the slots of pages with the shell's own parts: strips for the app bar, the menu button,
 * banner prices, popups, the chat and the betslip's bar. The kind of the page and its name decide
 * which of them it gets.
 */
import type { ComponentProps } from "react";
import { BetslipBottomBar } from "@/features/betslip/components/BetslipBottomBar";
import { MainChatFab } from "@/features/chat/components/MainChatFab";
import { HeaderNotification } from "@/features/notices/components/HeaderNotification";
import { BannerOddsView } from "@/features/sport/components/BannerOddsView";
import { SignicatStatusBar } from "@/features/verification/providers/components/SignicatStatusBar";
import { usePageFrame } from "@/page_frame/PageFrame";
import type { PageSlots } from "@/page_frame/PageSlots";
import { AppBarBreakButton } from "./app_bar/AppBarBreakButton";
import { AppBarTimeStrip } from "./app_bar/AppBarTimeStrip";
import { AppBarVerificationStrip } from "./app_bar/AppBarVerificationStrip";
import { MainAppBarDrawerButton } from "./app_bar/MainAppBarDrawerButton";
import { findChatPlace } from "./chatPlaces";
import { pagesWithPrices } from "./pagesWithPrices";
import { PagePopups } from "./popups/PagePopups";

/**
 * Sheets go without the notification. A `clock` from the caller takes the place of the time strip;
 * null or undefined leaves the strip in.
 */
function AppBarStrips({ clock }: ComponentProps<PageSlots["AppBarStrips"]>) {
  const { kind } = usePageFrame();
  return (
    <>
      {kind !== "sheet" && <HeaderNotification />}
      {clock ?? <AppBarTimeStrip />}
      <AppBarBreakButton />
      <AppBarVerificationStrip />
      <SignicatStatusBar />
    </>
  );
}

function PageSurroundings({ page, kind, children }: ComponentProps<PageSlots["PageSurroundings"]>) {
  // Only for the kind `page`, since `MainTabPages` already puts a chat button and a betslip bar
  // around its tabs. `LivePage`, for one, is in `pagesWithPrices`, yet gets no second bar when
  // it's a tab.
  const chatPlace = kind === "page" ? findChatPlace(page) : undefined;
  const content = chatPlace ? <MainChatFab {...chatPlace}>{children}</MainChatFab> : children;
  // If this or `chatPlace` changed while the page is open, its children would get another parent,
  // and React would mount them anew, without their state.
  const hasPrices = kind === "page" && pagesWithPrices.has(page.name);
  return (
    <>
      <PagePopups page={page} />
      {hasPrices ? <BetslipBottomBar>{content}</BetslipBottomBar> : content}
    </>
  );
}

/** What the shell adds to each page. */
export const pageSlots: PageSlots = {
  AppBarStrips,
  MenuButton: MainAppBarDrawerButton,
  PageSurroundings,
  BannerPrices: BannerOddsView,
};
