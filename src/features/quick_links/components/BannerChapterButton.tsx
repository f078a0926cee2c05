/*
 * Shows an uploaded banner as a button of the same height as the other menu buttons and opens the
 * banner's link on a tap.
 */
import { StyleSheet } from "react-native";
import type { CmsBanner } from "@/core/content/CmsBanner";
import { acquireNavigationDebounce } from "@/core/links/navigationDebounce";
import { openCmsLink } from "@/core/links/openCmsLink";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { buttonHeight } from "@/ui_kit/buttons/chapterButtonStyles";
import { SmartImageWidget } from "@/ui_kit/pictures/SmartImageWidget";

interface Props {
  readonly banner: CmsBanner;
  readonly media: string;
  readonly place: string;
  /**
   * CmsMenuButtons counts this among the banners alone, without the other buttons.
   */
  readonly index: number;
}

/** A button that consists of a picture, text included, which the site's editors have uploaded. */
export function BannerChapterButton({ banner, media, place, index }: Props) {
  const open = () => {
    // A tap is dropped when the navigation debounce can't be acquired, so quick repeated taps
    // don't open the link repeatedly.
    if (acquireNavigationDebounce()) openCmsLink(banner, { place, media, index });
  };
  // The label gives screen readers the title, since text within a picture is out of their reach.
  return (
    <CustomTapArea label={banner.title} onTap={open} style={styles.button}>
      <SmartImageWidget source={banner.src} fit="cover" height={buttonHeight} />
    </CustomTapArea>
  );
}

/**
 * Without `overflow`, the picture's square corners would cover the rounded ones.
 */
const styles = StyleSheet.create({
  button: { height: buttonHeight, borderRadius: 5, overflow: "hidden" },
});
