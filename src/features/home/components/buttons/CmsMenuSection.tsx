import { homeValues } from "@/core/brand/homeValues";
import { CmsMenuButtons } from "@/features/quick_links/components/CmsMenuButtons";
import { useButtonsWait } from "@/features/quick_links/components/useButtonsWait";

export const CmsMenuSection = () => (homeValues.hasHomeButtons ? <HomeButtons /> : null);

const HomeButtons = () => (useButtonsWait("top") ? null : <CmsMenuButtons placement="top" />);
