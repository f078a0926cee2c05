import type { CMSStoryModel } from "@/core/content/CMSStoryModel";
import type { CmsStoryGroup } from "@/core/content/CmsStoryGroup";
import { currentUserId } from "@/core/session/currentUserId";
import { analyticsTracker } from "./AnalyticsTracker";
import { analyticsScreenName, analyticsTitleFor } from "./analyticsNames";
import { logAnalyticsEvent } from "./logAnalyticsEvent";

/** The player tapped a button from the CMS. `place` is where it stands, `value` what it opens. */
export const trackCmsMenuClick = (place: string, value: string) =>
  analyticsTracker.trackClick({
    id: "cms_button",
    name: analyticsTitleFor(value),
    type: "Button",
    group: "promotional_entry_point",
    screen: { name: analyticsScreenName(place) },
    container: { id: "cms_menu_top_widget", type: "ButtonContainer", name: "CMSMenuTopWidget" },
  });

/**
 * Reports a tap on a banner. One without a title is named by its `index`, from 0. `place` is the
 * banner's placement.
 */
export function trackPromotionalBannerClick(title: string, index: number, place: string) {
  const name = title || `Banner ${index + 1}`;
  analyticsTracker.trackClick({
    id: `promotional_banner_${name.toLowerCase().replaceAll(" ", "_")}`,
    name,
    type: "SliderBanner",
    group: "promotional_banner",
    screen: { name: analyticsScreenName(place) },
  });
}

export const logMenuCategoryClick = (category: string) =>
  logAnalyticsEvent("menu_category_click", { menu_category_name: category });

export const trackMenuWithdrawClick = () => logAnalyticsEvent("menu_withdraw_click_button");

export function trackMenuDepositClick() {
  logAnalyticsEvent("menu_deposit_click_button");
  logAnalyticsEvent("deposit_button_menu");
  analyticsTracker.trackClick({
    id: "deposit_menu_btn",
    name: "Deposit",
    type: "Button",
    group: "deposit_start",
    screen: { name: "burger_menu" },
  });
}

const describeGroup = ({ id, title }: CmsStoryGroup) => ({
  user_id: currentUserId(),
  story_group_id: id,
  story_group_title: title.toLowerCase(),
});

export const trackStoryOpen = (group: CmsStoryGroup) =>
  logAnalyticsEvent("cms_story_open", describeGroup(group));

/** The player closed a group of stories. `story` is the one that was on the screen. */
export const trackStoryClose = (group: CmsStoryGroup, story: CMSStoryModel) =>
  logAnalyticsEvent("cms_story_close", {
    ...describeGroup(group),
    story_id: story.id,
    story_title: story.title,
    story_href: story.href,
  });
