/*
 * Renders the home page as a column of sections. `SectionPlaces` is started together with the
 * reports of the page view and is then handed to `SectionColumn`, along with an element for each
 * section id.
 */
import type { ReactNode } from "react";
import { analyticsTracker } from "@/core/analytics/AnalyticsTracker";
import { logMetaAppEvent } from "@/core/analytics/logMetaAppEvent";
import { trackTopScrollNotification } from "@/core/analytics/shellEvents";
import { usePageController } from "@/core/state/usePageController";
import { SectionColumn } from "@/features/content/components/SectionColumn";
import { SectionPlaces } from "@/features/content/SectionPlaces";
import { HomeSkeleton } from "../components/HomeSkeleton";
import { homeSections } from "./homeSections";

/**
 * Built once, when the module loads: the elements stay identical between renders, so React can
 * skip sections whose own state hasn't changed.
 */
const contents = new Map<string, ReactNode>(
  Object.entries(homeSections).map(([id, Section]) => [id, <Section key={id} />]),
);

/** The sections of the home page, in the order that the site's editors have chosen. */
export function HomePage() {
  const places = usePageController(SectionPlaces, (places) => {
    places.start();
    analyticsTracker.trackScreenView("home");
    logMetaAppEvent("Top_PageView");
  });
  return (
    <SectionColumn
      places={places}
      contents={contents}
      skeleton={<HomeSkeleton />}
      onScrollEnd={trackTopScrollNotification}
    />
  );
}
