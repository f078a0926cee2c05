import { homeValues } from "@/core/brand/homeValues";
import { useController } from "@/core/state/useController";
import { BannerService } from "@/features/content/BannerService";
import { CmsMenuController } from "@/features/content/CmsMenuController";
import { CmsMenuButtons } from "@/features/quick_links/components/CmsMenuButtons";
import { useSectionWait } from "@/ui_kit/states/useSectionWait";

/** The buttons of the home page. */
export const CmsMenuSection = () => (homeValues.hasHomeButtons ? <HomeButtons /> : null);

function HomeButtons() {
  const isMenuWaiting = useController(CmsMenuController, (menus) => menus.isWaiting("top"));
  // They stand above the menu's: it would move when they come.
  const areBannersWaiting = useController(BannerService, (banners) => banners.isWaiting("topPage"));
  useSectionWait(isMenuWaiting || areBannersWaiting);
  return <CmsMenuButtons placement="top" />;
}
