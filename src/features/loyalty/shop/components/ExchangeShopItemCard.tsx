/*
 * Draws one item of the shop as a row and starts its order. The item and the place come in as
 * props, while the busy state is read from the shop inside LoyaltyController. A tap hands both
 * props to shop.askToOrder; the card keeps no state of its own, so the button shows what the
 * controller reports.
 */
import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { SmallButton } from "@/ui_kit/buttons/SmallButton";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { SmartImageWidget } from "@/ui_kit/pictures/SmartImageWidget";
import { AppText } from "@/ui_kit/text/AppText";
import { formatPoints } from "../../formatPoints";
import { LoyaltyController } from "../../LoyaltyController";
import type { ExchangeShopItem } from "../ExchangeShopItem";

interface Props {
  readonly item: ExchangeShopItem;
  /** Where the shop was opened from. */
  readonly place: string;
}

/** An item in the shop for loyalty points, with the button to order it. */
export const ExchangeShopItemCard = memo(function ExchangeShopItemCard({ item, place }: Props) {
  // An empty string is a regular value for both image and description: a gift icon then takes the
  // place of the picture, and the description is left out together with its line.
  const { id, title, description, image } = item;
  const { divider: borderColor, surfaceVariant } = useAppTheme();
  const { shop } = useController(LoyaltyController);
  // Asked with this item's id, so each card shows the progress of its own order, not one flag for
  // the whole shop.
  const isUnderWay = useController(LoyaltyController, (it) => it.shop.isUnderWay(id));
  // Formatted before it goes into the translation, which takes the price as ready text.
  const price = formatPoints(item.price);
  const order = translate("LOYALTY_PROGRAM.EXCHANGE_SHOP.BUTTON");
  return (
    <View style={[styles.card, { borderColor }]}>
      <View style={[styles.picture, { backgroundColor: surfaceVariant }]}>
        {image === "" ? (
          <AppIcon name="gift" size={24} color="iconSecondary" />
        ) : (
          <SmartImageWidget source={image} fit="cover" />
        )}
      </View>
      <View style={styles.texts}>
        <AppText size="title" weight={600}>
          {title}
        </AppText>
        {description !== "" && (
          <AppText size="small" color="textSecondary">
            {description}
          </AppText>
        )}
        <View style={styles.last}>
          <AppText weight={600} style={styles.price}>
            {translate("LOYALTY_PROGRAM.POINTS", { price })}
          </AppText>
          <SmallButton
            text={order}
            isLoading={isUnderWay}
            onTap={() => shop.askToOrder(item, place)}
          />
        </View>
      </View>
    </View>
  );
});

/**
 * The picture has a fixed size, and overflow clips a covering image to the rounded corners. The
 * flex of `texts` takes the width that is left, and the flex of `price` pushes the button to the
 * end of its row.
 */
const styles = StyleSheet.create({
  card: { flexDirection: "row", gap: 8, padding: 8, paddingEnd: 16, borderBottomWidth: 1 },
  picture: {
    width: 112,
    height: 80,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 5,
    overflow: "hidden",
  },
  texts: { flex: 1 },
  last: { flexDirection: "row", alignItems: "center", gap: 8, marginTop: 4 },
  price: { flex: 1 },
});
