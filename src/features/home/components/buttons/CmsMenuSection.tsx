import { homeValues } from "@/core/brand/homeValues";
import { CmsMenuButtons } from "@/features/quick_links/components/CmsMenuButtons";
import { useButtonsWait } from "@/features/quick_links/components/useButtonsWait";

/** The buttons of the home page. */
export const CmsMenuSection = () => (homeValues.hasHomeButtons ? <HomeButtons /> : null);

const HomeButtons = () => (useButtonsWait("top") ? null : <CmsMenuButtons placement="top" />);
