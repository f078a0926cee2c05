import { View } from "react-native";
import { useController } from "@/core/state/useController";
import { BannerService } from "@/features/content/BannerService";
import { CmsMenuController } from "@/features/content/CmsMenuController";
import { CmsMenuButtons } from "@/features/quick_links/components/CmsMenuButtons";
import { useSectionWait } from "@/ui_kit/states/useSectionWait";

/** The buttons above the highlights. They come together: a late one would push others from under a finger. */
export function EditorsButtons() {
  const isMenuWaiting = useController(CmsMenuController, (menus) => menus.isWaiting("sport"));
  const areBannersWaiting = useController(BannerService, (all) => all.isWaiting("sportPage"));
  const isWaiting = isMenuWaiting || areBannersWaiting;
  useSectionWait(isWaiting);
  if (isWaiting) return null;
  return (
    <CmsMenuButtons placement="sport">
      <View style={{ height: 8 }} />
    </CmsMenuButtons>
  );
}
