/*
 * Draws one offer as a card that can be tapped: its picture with an optional percent badge, its
 * name and three amounts. One list of amounts feeds both the visible rows and the label of the tap
 * area, so the two tell the same. The card keeps no state and hands a tap to its parent.
 */
import type { Decimal } from "decimal.js";
import { StyleSheet, View } from "react-native";
import { formatExactly } from "@/core/formats/formatExactly";
import { translate } from "@/core/localization/translate";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { SmartImageWidget } from "@/ui_kit/pictures/SmartImageWidget";
import { AttributeRow } from "@/ui_kit/rows/AttributeRow";
import { AppText } from "@/ui_kit/text/AppText";
import type { InvestCollection } from "../InvestBookTab";
import { formatOffer } from "./formatInvestment";

interface Props {
  readonly collection: InvestCollection;
  readonly onTap: () => void;
}

/**
 * Takes the last part of the key only: "TOTAL_ROW" becomes "INVEST_BOOK.BRAND_PAGE.TOTAL_ROW".
 */
const textOf = (name: string) => translate(`INVEST_BOOK.BRAND_PAGE.${name}`);

/** An offer in a list, with its picture and the amount that is still available. */
export function InvestCollectionCard({ collection, onTap }: Props) {
  const { name, coverImage, percent, availableVolume, volume, unitPrice } = collection;
  const { divider: borderColor, badgeGreenFill } = useAppTheme();
  // An empty text means no share: it hides the badge, and `filter(Boolean)` drops it from the
  // label, which would otherwise contain two commas in a row. Only a percent of exactly zero
  // counts as none.
  const share = percent.isZero() ? "" : `${formatExactly(percent, 0)}%`;
  // The order here is that of the rows on the card and of the amounts in the label. The translated
  // labels are React keys as well, so they must differ from each other.
  const rows = [
    { label: textOf("AVAILABLE_ROW"), amount: availableVolume },
    { label: textOf("TOTAL_ROW"), amount: volume },
    { label: textOf("UNIT_PRICE_ROW"), amount: unitPrice },
  ];
  // Uses the same format as `InvestAmountRow`, so change both together.
  const amounts = rows.map(({ label, amount }) => `${label} ${formatOffer(amount)}`);
  return (
    <CustomTapArea
      label={[name, share, ...amounts].filter(Boolean).join(", ")}
      allowsRapidTaps={false}
      onTap={onTap}
      style={[styles.card, { borderColor }]}
    >
      <View style={styles.picture}>
        <SmartImageWidget source={coverImage} fit="cover" />
        {share !== "" && (
          <View style={[styles.badge, { backgroundColor: badgeGreenFill }]}>
            <AppText size="caption" weight={600} color="onBadge">
              {share}
            </AppText>
          </View>
        )}
      </View>
      <AppText size="title" weight={600} numberOfLines={1} style={styles.name}>
        {name}
      </AppText>
      <View style={styles.rows}>
        {rows.map((row) => (
          <InvestAmountRow key={row.label} {...row} />
        ))}
      </View>
    </CustomTapArea>
  );
}

interface AmountProps {
  readonly label: string;
  readonly amount: Decimal;
}

/**
 * Gets an entry of `rows` spread into its props, so the field names there must match
 * `AmountProps`.
 */
const InvestAmountRow = ({ label, amount }: AmountProps) => (
  <AttributeRow label={label} value={formatOffer(amount)} />
);

const styles = StyleSheet.create({
  card: { padding: 8, borderBottomWidth: 1 },
  picture: { height: 160, borderRadius: 5, overflow: "hidden" },
  badge: {
    position: "absolute",
    top: 8,
    start: 8,
    paddingHorizontal: 6,
    paddingVertical: 2,
    borderRadius: 3,
  },
  name: { marginTop: 8, paddingHorizontal: 8 },
  rows: { paddingHorizontal: 8 },
});
