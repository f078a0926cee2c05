/*
 * Shows the first banner of the cashback placement: its picture, a fixed heading and its HTML
 * text. The heading is translated here and doesn't wait for the banner, whose title serves as the
 * picture's label. Links in the text go through `handleAppLink`.
 */
import { StyleSheet } from "react-native";
import { handleAppLink } from "@/core/links/handleAppLink";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { BannerService } from "@/features/content/BannerService";
import { useBanners } from "@/features/content/components/useBanners";
import { SmartImageWidget } from "@/ui_kit/pictures/SmartImageWidget";
import { SkeletonBlock } from "@/ui_kit/states/SkeletonBlock";
import { AppText } from "@/ui_kit/text/AppText";
import { HtmlText } from "@/ui_kit/text/HtmlText";

const placement = "cashbackOut";

/** The first banner about cashback that's meant for the player. */
export function CashbackBanner() {
  const [banner] = useBanners(placement);
  const isWaiting = useController(BannerService, (service) => service.isWaiting(placement));
  const { src = "", title, content = "" } = banner ?? {};
  return (
    <>
      {isWaiting && <SkeletonBlock style={styles.picture} />}
      {src !== "" && (
        <SmartImageWidget source={src} fit="cover" label={title} style={styles.picture} />
      )}
      <AppText size="title" weight={600} role="heading" style={styles.heading}>
        {translate("CASINO_CASHBACK.BIG_TITLE_2")}
      </AppText>
      <HtmlText html={content} color="textPrimary" onLink={(address) => handleAppLink(address)} />
    </>
  );
}

/**
 * The skeleton and the picture share one style, so the text below keeps its place when one
 * replaces the other. The height follows from the width: 420 wide gives 200 high.
 */
const styles = StyleSheet.create({
  heading: { paddingHorizontal: 8, paddingTop: 16, paddingBottom: 8 },
  picture: { height: "auto", aspectRatio: 2.1, borderRadius: 5, overflow: "hidden" },
});
