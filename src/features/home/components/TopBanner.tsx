/*
 * Fills a page with a banner's video or picture, puts its words on top, and adds prices if a game
 * belongs to it. The picture and the words share one tap area, whose tap passes the navigation
 * debounce, is logged twice for the statistics and then opens the banner's link. The subscription
 * to the games comes from the parent and is just handed on to the prices.
 */
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { trackPromotionalBannerClick } from "@/core/analytics/contentEvents";
import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";
import type { CmsBanner } from "@/core/content/CmsBanner";
import { formatEpochSeconds } from "@/core/formats/dateFormatPattern";
import { acquireNavigationDebounce } from "@/core/links/navigationDebounce";
import { openCmsLink } from "@/core/links/openCmsLink";
import type { GameListSubscription } from "@/core/sport/GameListSubscription";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { SmartImageWidget } from "@/ui_kit/pictures/SmartImageWidget";
import { AppText } from "@/ui_kit/text/AppText";
import { BannerOddsView } from "./BannerOddsView";
import { BannerVideo } from "./BannerVideo";

interface Props {
  readonly banner: CmsBanner;
  /** Its place among the banners, from 0. */
  readonly index: number;
  readonly games: GameListSubscription;
  /** Where it stands, for the statistics. */
  readonly place: string;
}

/** One page of the banners: the editors' picture under their words, and the prices of its game. */
export function TopBanner({ banner, index, games, place }: Props) {
  const { id, matchId, srcType, src, title, content, eventDate } = banner;
  // The words keep clear of the prices.
  const isSmall = useWindowDimensions().width < 360;
  // Without a title, the banner at index 0 is called "Banner 1". That name goes to the statistics
  // and to screen readers, but isn't drawn.
  const name = title || `Banner ${index + 1}`;
  const open = () => {
    // A tap that the debounce turns down ends here, before anything is logged, so it neither
    // counts as a click nor opens a page.
    if (!acquireNavigationDebounce()) return;
    // A matchId of 0 means that the banner has no game. The event then lacks match_id instead of
    // carrying a 0.
    logAnalyticsEvent(name, {
      banner_id: id,
      ...(matchId !== 0 && { match_id: matchId }),
      media_type: srcType,
    });
    // Gets the title as it is, so it may be empty, unlike the name logged above.
    trackPromotionalBannerClick(title, index);
    openCmsLink(banner, { place, media: place, index });
  };
  // The prices stand beside the tap area and not inside it, so that a tap on them isn't one on the
  // banner's link.
  return (
    <View testID="TopBanners_TopBannerWidget" style={styles.banner}>
      <CustomTapArea label={title ? undefined : name} onTap={open} style={styles.banner}>
        <View style={StyleSheet.absoluteFill}>
          {srcType === "video" ? (
            <BannerVideo url={src} />
          ) : (
            <SmartImageWidget source={src} fit="cover" />
          )}
        </View>
        <View style={[styles.words, isSmall && styles.smallWords]}>
          <BannerLine text={content} />
          {title !== "" && (
            <AppText
              size={isSmall ? "headline" : "display"}
              weight={700}
              color="textOnImage"
              numberOfLines={2}
              maxFontSizeMultiplier={1}
            >
              {title}
            </AppText>
          )}
          {eventDate !== undefined && (
            <BannerLine
              text={`${formatEpochSeconds(eventDate, "weekDay")} ${formatEpochSeconds(eventDate, "time")}`}
            />
          )}
        </View>
      </CustomTapArea>
      {matchId !== 0 && <BannerOddsView gameId={matchId} games={games} />}
    </View>
  );
}

/**
 * An empty text gives no element at all, so the column's gap isn't spent on a blank line.
 */
const BannerLine = ({ text }: { readonly text: string }) =>
  text !== "" && (
    <AppText
      size="small"
      weight={600}
      color="textOnImage"
      numberOfLines={1}
      maxFontSizeMultiplier={1.2}
    >
      {text}
    </AppText>
  );

/**
 * smallWords comes after words in the style list, so its padding and gap win while the width of
 * 62% stays.
 */
const styles = StyleSheet.create({
  banner: { flex: 1, borderRadius: 5, overflow: "hidden" },
  words: { width: "62%", padding: 16, gap: 4 },
  smallWords: { padding: 12, gap: 2 },
});
