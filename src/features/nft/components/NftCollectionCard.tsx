import { StyleSheet, View } from "react-native";
import { formatExactly } from "@/core/formats/formatExactly";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { SmartImageWidget } from "@/ui_kit/pictures/SmartImageWidget";
import { AppText } from "@/ui_kit/text/AppText";
import type { NftPartnerCollection } from "../NftPartnerCollection";
import { NftRewardsWithdrawController } from "../NftRewardsWithdrawController";
import type { NftShop } from "../NftShop";

interface Props {
  /** The shop that offers the collection. */
  readonly shop: NftShop;
  readonly collection: NftPartnerCollection;
}

/** One collection, with the button to exchange points for it. */
export function NftCollectionCard({ shop, collection }: Props) {
  const canBuy = useController(NftRewardsWithdrawController, () => shop.isAffordable(collection));
  const isBuying = useController(NftRewardsWithdrawController, () => shop.isBuying(collection));
  const { name, logo, price } = collection;
  return (
    <View style={styles.card}>
      <SmartImageWidget source={logo} fit="cover" height={128} style={styles.picture} />
      <View style={styles.words}>
        <AppText weight={600}>
          {translate("NFT_REWARDS.POINTS", { points: formatExactly(price) })}
        </AppText>
        <AppText size="small" color="textSecondary" numberOfLines={2}>
          {name}
        </AppText>
      </View>
      <CustomButton
        style="outline"
        text={translate("NFT_REWARDS.BUTTON_EXCHANGE")}
        isEnabled={canBuy}
        isLoading={isBuying}
        allowsRapidTaps={false}
        onTap={() => shop.askToBuy(collection)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { flex: 1, gap: 8 },
  // Full width: the picture is cropped to fill it.
  picture: { width: "100%", borderRadius: 5, overflow: "hidden" },
  // Grows, so that the buttons of a row line up, however long the names are.
  words: { flexGrow: 1, paddingHorizontal: 8 },
});
