/*
 * Lays out brands as tiles in a scrolling grid of two columns. A tap on a tile opens the brand's
 * page, which gets only the brand's key.
 */
import { FlatList, StyleSheet, View } from "react-native";
import { openPage } from "@/core/navigation/openPage";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { SmartImageWidget } from "@/ui_kit/pictures/SmartImageWidget";
import { AppText } from "@/ui_kit/text/AppText";
import type { InvestBrand } from "../InvestBookTab";

/** The property developers with offers in a country. */
export const InvestBrandGrid = ({ brands }: { readonly brands: readonly InvestBrand[] }) => (
  <FlatList
    data={brands}
    numColumns={2}
    keyExtractor={({ key }) => key}
    renderItem={({ item }) => <BrandTile brand={item} />}
    columnWrapperStyle={styles.row}
    contentContainerStyle={styles.grid}
  />
);

/**
 * Here key is a field of the brand, not React's own key, which a component can't read from its
 * props. Brand 12 of tab 7 has the key "7 12". The picture is that of the brand's first
 * collection, and a brand with no collections passes undefined as the source.
 */
function BrandTile({ brand: { key, name, collections } }: { readonly brand: InvestBrand }) {
  const { surface: backgroundColor } = useAppTheme();
  return (
    <CustomTapArea
      label={name}
      allowsRapidTaps={false}
      onTap={() => openPage("InvestBrandPage", { brandKey: key })}
      style={[styles.tile, { backgroundColor }]}
    >
      <SmartImageWidget source={collections[0]?.collectionImage} fit="cover" height={128} />
      <View style={styles.caption}>
        <AppText size="small" weight={600} numberOfLines={1} maxFontSizeMultiplier={1.2}>
          {name}
        </AppText>
      </View>
    </CustomTapArea>
  );
}

/**
 * The picture's 128 and the caption's 32 add up to the tile's height of 160, so change them
 * together.
 */
const styles = StyleSheet.create({
  grid: { padding: 8, paddingBottom: 88, gap: 8 },
  row: { gap: 8 },
  // A single tile in the last row keeps its half of the width.
  tile: { flex: 1, maxWidth: "50%", height: 160, borderRadius: 5, overflow: "hidden" },
  caption: { height: 32, justifyContent: "center", paddingHorizontal: 8 },
});
