/*
 * Builds the app bar for main tabs that leave it to the shell. The tab's row in `mainTabRows`
 * names a kind of bar, and that kind picks the title or the buttons from `titleControls`, and the
 * account area for casino or for sport.
 */
import type { ReactNode } from "react";
import type { MainTab } from "@/core/config/mainTabs";
import { translate } from "@/core/localization/translate";
import { AppBarAccountArea } from "@/features/balance/components/AppBarAccountArea";
import { MainAppBarFilterSportButton } from "@/features/sport/components/MainAppBarFilterSportButton";
import { PrematchFilterButton } from "@/features/sport/components/PrematchFilterButton";
import { MainAppBarFavoriteButton } from "@/features/stars/components/MainAppBarFavoriteButton";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { MainAppBarSearchButton } from "@/page_frame/app_bar/MainAppBarSearchButton";
import { PageFrameProvider } from "@/page_frame/PageFrame";
import { AppBarLogo } from "../app_bar/AppBarLogo";
import { mainTabRows } from "./mainTabRows";

interface Props {
  readonly tab: MainTab;
}

/**
 * Made once, so that a render of the bar doesn't give those who read the frame a new value. To
 * close a tab does nothing.
 */
const frame = { kind: "tab", close: () => undefined } as const;

// The filter's button comes first: a long balance leaves room for the first buttons only, and there is
// no other way to the filter.
const gameButtons = (filter: ReactNode) => (
  <>
    {filter}
    <MainAppBarSearchButton section="sport" />
    <MainAppBarFavoriteButton kind="sport" />
  </>
);

/**
 * These elements are created when the module loads and shared by all renders, so React can skip
 * them when the bar renders again. `title` has no control, as its text goes to the bar's `title`
 * instead.
 */
const titleControls = {
  title: undefined,
  logo: <AppBarLogo />,
  live: gameButtons(<MainAppBarFilterSportButton />),
  prematch: gameButtons(<PrematchFilterButton />),
  racing: (
    <>
      <MainAppBarSearchButton section="sport" />
      <MainAppBarFavoriteButton kind="sport" />
    </>
  ),
  casino: (
    <>
      <MainAppBarFavoriteButton kind="casino" />
      <MainAppBarSearchButton section="casino" />
    </>
  ),
};

/** The app bar of a main tab whose page has none of its own. */
export function MainTabAppBar({ tab }: Props) {
  // `KeepAliveTab` renders this only for rows with a `bar`. Anywhere else, a row without one, such
  // as that of `sport`, gets the plain title.
  const { bar = "title", title } = mainTabRows[tab];
  return (
    <PageFrameProvider value={frame}>
      <MainAppBar
        title={bar === "title" ? translate(title) : undefined}
        titleControl={titleControls[bar]}
        actions={<AppBarAccountArea kind={bar === "casino" ? "casino" : "sport"} />}
      />
    </PageFrameProvider>
  );
}
