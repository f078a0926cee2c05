/*
 * Shows the price of one token from the "kzq/usdt" pair, in a row that opens the exchange when
 * tapped. The banner reads the pair and the loading status from ExchangePairsController, and has
 * that controller watch the rates through the view's visibility. While the rates load it renders a
 * skeleton, and without a usable price it renders nothing. Otherwise it hands a finished line of
 * text to Rate, which adds the host name and the link.
 */
import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { formatAmount } from "@/core/formats/formatAmount";
import { openUrl } from "@/core/links/openUrl";
import { useViewVisibility } from "@/core/navigation/ViewVisibility";
import { useController } from "@/core/state/useController";
import { useAppTheme } from "@/core/theme/useAppTheme";
import type { CMSPopupLocation } from "@/features/notices/popups/CMSPopupLocation";
import { PopupTrigger } from "@/features/notices/popups/components/PopupTrigger";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { SkeletonBlock } from "@/ui_kit/states/SkeletonBlock";
import { useSectionWait } from "@/ui_kit/states/useSectionWait";
import { AppText } from "@/ui_kit/text/AppText";
import { useLeftToRight } from "@/ui_kit/text/useLeftToRight";
import { ExchangePairsController } from "../ExchangePairsController";
import { exchangeHost, exchangeLink } from "../exchangeLink";

/** Where the CMS places popups about the exchange. */
const popupPlaces: readonly CMSPopupLocation[] = ["crypto_exchange"];

/** The current price of the site's token, with a link to the exchange. */
export function ExchangeRateBanner() {
  const rates = useController(ExchangePairsController);
  const isWaiting = useController(ExchangePairsController, ({ status }) => status === "loading");
  // The name is compared exactly, so a pair called "KZQ/USDT" in upper case wouldn't be found.
  const pair = useController(ExchangePairsController, ({ pairs }) =>
    pairs.find(({ pairName }) => pairName === "kzq/usdt"),
  );
  const visibility = useViewVisibility();
  // What whileShown returns becomes the effect's cleanup, so it runs on unmount or when either
  // dependency changes.
  useEffect(() => visibility.whileShown(() => rates.watch()), [rates, visibility]);
  useSectionWait(isWaiting);
  // As high as the banner itself (54), so the row doesn't jump when the price arrives.
  if (isWaiting) return <SkeletonBlock width={180} height={54} />;
  if (!pair || pair.lastPrice.isZero()) return null;
  // "kzq/usdt" gives "KZQ" and "USDT". The defaults are there for the types: the name found above
  // always has both halves.
  const [token = "", money = ""] = pair.pairName.toUpperCase().split("/");
  const price = formatAmount(pair.lastPrice, { truncate: false, decimals: 4 });
  return (
    <>
      <PopupTrigger places={popupPlaces} />
      <Rate text={`1 ${token} = ${price} ${money}`} />
    </>
  );
}

function Rate({ text }: { readonly text: string }) {
  const { surface: backgroundColor, cashoutFill } = useAppTheme();
  const leftToRight = useLeftToRight();
  // Empty if the build has no valid exchange URL. The price still shows then, but the tap area is
  // disabled and the second line is left out.
  const host = exchangeHost();
  return (
    <CustomTapArea
      label={`${text} ${host}`}
      isEnabled={host !== ""}
      onTap={() => openUrl(exchangeLink())}
      style={[styles.banner, { backgroundColor }]}
    >
      <View>
        <AppIcon name="exchange" />
        <View style={[styles.dot, { backgroundColor: cashoutFill }]} />
      </View>
      <View style={styles.texts}>
        <AppText weight={600} numberOfLines={1} maxFontSizeMultiplier={1.2}>
          {leftToRight(text)}
        </AppText>
        {host !== "" && (
          <AppText size="micro" color="textSecondary" numberOfLines={1} maxFontSizeMultiplier={1.2}>
            {host}
          </AppText>
        )}
      </View>
    </CustomTapArea>
  );
}

/**
 * The dot takes no room in the layout and lies behind the icon because of its negative zIndex.
 * `start` rather than `left` lets it change sides in right-to-left layouts.
 */
const styles = StyleSheet.create({
  banner: {
    height: 54,
    flexShrink: 1,
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    paddingHorizontal: 8,
    borderRadius: 5,
  },
  dot: {
    position: "absolute",
    top: 4.5,
    start: 4.5,
    width: 15,
    height: 15,
    borderRadius: 8,
    zIndex: -1,
  },
  texts: { flexShrink: 1 },
});
