import { StyleSheet, useWindowDimensions, View } from "react-native";
import { trackPromotionalBannerClick } from "@/core/analytics/contentEvents";
import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";
import { homeValues } from "@/core/brand/homeValues";
import type { BannerPlacement } from "@/core/content/BannerPlacement";
import type { CmsBanner } from "@/core/content/CmsBanner";
import { formatEpochSeconds } from "@/core/formats/dateFormatPattern";
import { plainText } from "@/core/formats/plainText";
import { acquireNavigationDebounce } from "@/core/links/navigationDebounce";
import { openCmsLink } from "@/core/links/openCmsLink";
import type { GameListSubscription } from "@/core/sport/GameListSubscription";
import { useNotifier } from "@/core/state/useNotifier";
import { usePageSlots } from "@/page_frame/PageSlots";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { SmartImageWidget } from "@/ui_kit/pictures/SmartImageWidget";
import { AppText } from "@/ui_kit/text/AppText";
import { BannerVideo } from "./BannerVideo";

interface Props {
  readonly banner: CmsBanner;
  /** The banner's place in the carousel, from 0. */
  readonly index: number;
  readonly games: GameListSubscription;
  readonly placement: BannerPlacement;
  /** The placement's name in analytics. */
  readonly place: string;
}

/** One banner of the carousel: the editors' picture under their text, and the prices of its game. */
export function TopBanner({ banner, index, games, placement, place }: Props) {
  const { id, matchId, srcType, src, title, content, eventDate } = banner;
  const { BannerPrices } = usePageSlots();
  const gameStart = useNotifier(games, () => games.find(matchId)?.fields.startTs);
  // The editors' date may be in the time zone of the site, not of the phone.
  const start = eventDate && (gameStart || eventDate);
  // On narrow screens, the text is smaller to keep clear of the prices.
  const { width } = useWindowDimensions();
  const isSmall = width < 360;
  const isTight = isSmall || (matchId !== 0 && width < 375);
  const name = title || `Banner ${index + 1}`;
  const open = () => {
    if (!acquireNavigationDebounce()) return;
    logAnalyticsEvent(name, {
      banner_id: id,
      ...(matchId !== 0 && { match_id: matchId }),
      media_type: srcType,
    });
    trackPromotionalBannerClick(title, index, placement);
    openCmsLink(banner, { place, media: placement, index });
  };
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
        <View
          style={[
            styles.words,
            homeValues.stacksBannerOdds && styles.besideOdds,
            isSmall && styles.smallWords,
          ]}
        >
          <BannerLine text={plainText(content)} />
          {title !== "" && <BannerTitle title={title} isSmall={isTight} />}
          {start !== undefined && (
            <BannerLine
              text={`${formatEpochSeconds(start, "weekDay")} ${formatEpochSeconds(start, "time")}`}
            />
          )}
        </View>
      </CustomTapArea>
      {matchId !== 0 && <BannerPrices gameId={matchId} games={games} />}
    </View>
  );
}

/** Lines with more letters get a smaller font size, so that they don't wrap. */
const longLine = 14;

/**
 * The banner's title. If the editors have broken it into two lines, as between two teams, each stays on
 * one line.
 */
function BannerTitle({ title, isSmall }: { readonly title: string; readonly isSmall: boolean }) {
  const lines = title.split("\n").slice(0, 2);
  const isLong = lines.length > 1 && lines.some(({ length }) => length > longLine);
  return (
    <View>
      {lines.map((line, index) => (
        <AppText
          // biome-ignore lint/suspicious/noArrayIndexKey: a team may play against its namesake.
          key={index}
          size={isSmall || isLong ? "headline" : "display"}
          weight={700}
          color="textOnImage"
          numberOfLines={lines.length > 1 ? 1 : 2}
          maxFontSizeMultiplier={1}
        >
          {line}
        </AppText>
      ))}
    </View>
  );
}

const BannerLine = ({ text }: { readonly text: string }) =>
  text !== "" && (
    <AppText
      size="small"
      weight={600}
      color="textOnImage"
      numberOfLines={1}
      // On small phones, a larger text would run under the prices.
      maxFontSizeMultiplier={1.1}
    >
      {text}
    </AppText>
  );

const styles = StyleSheet.create({
  banner: { flex: 1, borderRadius: 5, overflow: "hidden" },
  words: { width: "70%", padding: 16, gap: 4 },
  besideOdds: { width: "62%" },
  smallWords: { padding: 12, gap: 2 },
});
