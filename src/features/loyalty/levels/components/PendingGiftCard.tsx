/*
 * Renders one gift as a row: a picture area on the left, and on the right the name, two labelled
 * facts and the claim button. The logo is laid over a gift icon, so the icon remains visible
 * whenever `Logo` renders nothing. The height is exported because the carousel that holds the
 * cards has to be given the same number.
 */
import { StyleSheet, View } from "react-native";
import { openNftSite } from "@/core/links/openNftSite";
import { translate } from "@/core/localization/translate";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { SmallButton } from "@/ui_kit/buttons/SmallButton";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { CoverPicture } from "@/ui_kit/pictures/CoverPicture";
import { useFailedPictures } from "@/ui_kit/pictures/useFailedPictures";
import { AppText } from "@/ui_kit/text/AppText";
import { formatPoints } from "../../formatPoints";
import type { PendingGift } from "../PendingGift";

interface Props {
  readonly gift: PendingGift;
  /** Where the player came to the page from. */
  readonly place: string;
}

/** The card's fixed height, for the carousel. */
export const pendingGiftHeight = 128;

/** An NFT to claim, with a button that opens the site for that. */
export function PendingGiftCard({ gift, place }: Props) {
  const { surface, surfaceVariant } = useAppTheme();
  return (
    <View style={[styles.card, { backgroundColor: surface }]}>
      <View style={[styles.picture, { backgroundColor: surfaceVariant }]}>
        <AppIcon name="gift" size={24} color="iconSecondary" />
        <Logo source={gift.logo} />
      </View>
      <View style={styles.texts}>
        <AppText size="title" weight={600} numberOfLines={2} maxFontSizeMultiplier={1.2}>
          {gift.name}
        </AppText>
        <Fact name="BOUGHT_COUNT" value={String(gift.count)} />
        <Fact name="PRICE" value={`${formatPoints(gift.price)} XP`} />
        <View style={styles.button}>
          <SmallButton
            text={translate("VIMBO_PENDING.BUTTON_CLAIM_NFT")}
            onTap={() => openNftSite(place)}
          />
        </View>
      </View>
    </View>
  );
}

/** If the logo doesn't load, the icon behind it shows. */
function Logo({ source }: { readonly source: string }) {
  const { failed, addFailed } = useFailedPictures();
  // An empty source is treated like a failed one, so no picture is requested for it. Failures are
  // looked up by source: when the card gets another gift, a different logo still has its own
  // attempt.
  if (source === "" || failed.includes(source)) return null;
  return <CoverPicture source={source} onError={() => addFailed(source)} />;
}

/**
 * `name` is the last part of a text key, so a new fact also needs a text under that prefix. Both
 * texts keep to one line and a limited font scale, because the card's height is fixed and can't
 * grow with them.
 */
const Fact = ({ name, value }: { readonly name: string; readonly value: string }) => (
  <View style={styles.fact}>
    <AppText size="small" color="textSecondary" numberOfLines={1} maxFontSizeMultiplier={1.2}>
      {translate(`LOYALTY_V2.NFT_REWARDS.${name}`)}
    </AppText>
    <AppText size="small" weight={600} numberOfLines={1} maxFontSizeMultiplier={1.2}>
      {value}
    </AppText>
  </View>
);

/**
 * Hiding the overflow clips the picture area to the card's rounded corners. The texts take the
 * width that the 120 of the picture leave.
 */
const styles = StyleSheet.create({
  card: { height: pendingGiftHeight, flexDirection: "row", borderRadius: 12, overflow: "hidden" },
  picture: { width: 120, alignItems: "center", justifyContent: "center" },
  texts: { flex: 1, justifyContent: "center", paddingHorizontal: 12 },
  fact: { flexDirection: "row", justifyContent: "space-between", gap: 8 },
  button: { alignSelf: "flex-start", marginTop: 4 },
});
