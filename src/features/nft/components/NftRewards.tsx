/*
 * Lists a shop's collections in rows of two, below a head and, where the site has them, a bar of
 * tabs. The chosen tab lives in the navigation value `nftRewardsIndex`: a tap on the bar and a
 * swipe both write it there, and `NftShop` does so too when it reopens the page. The shop's state
 * is read through the controller, and an empty list of rows hands the page over to `PageContent`,
 * which gets the status to tell loading, failure and a truly empty shop apart.
 */
import { useCallback, useMemo } from "react";
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { navigationValues } from "@/core/navigation/navigationValues";
import { useChosenTab } from "@/core/navigation/useChosenTab";
import { useController } from "@/core/state/useController";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { StickyBarList } from "@/ui_kit/lists/StickyBarList";
import { Row, repeat, SkeletonPage } from "@/ui_kit/skeletons/skeletonParts";
import { PageContent } from "@/ui_kit/states/PageContent";
import { SkeletonBlock } from "@/ui_kit/states/SkeletonBlock";
import { TextTabs } from "@/ui_kit/tabs/TextTabs";
import { useTabSwipe } from "@/ui_kit/tabs/useTabSwipe";
import type { NftPartnerCollection } from "../NftPartnerCollection";
import { NftRewardsWithdrawController } from "../NftRewardsWithdrawController";
import { hasNftTabs, nftTabs } from "../nftSources";
import { NftCollectionCard } from "./NftCollectionCard";
import { NftRewardsHead } from "./NftRewardsHead";
import { useNftShop, useNftTab } from "./useNftShop";

interface Props {
  readonly place: string;
  readonly isMerovane: boolean;
}

/** The collections that players can get for their points, two in a row. */
export function NftRewards({ place, isMerovane }: Props) {
  const shop = useNftShop(isMerovane);
  const status = useController(NftRewardsWithdrawController, () => shop.status);
  const isEmpty = useController(NftRewardsWithdrawController, () => shop.isEmpty);
  const collections = useController(NftRewardsWithdrawController, () => shop.collections.value);
  // Rows depend on `isEmpty`, not on the status, so collections that are already known stay
  // visible during a reload. `isEmpty` is also true while a shop that asks for points has none,
  // even if its collections have arrived.
  const rows = useMemo(() => (isEmpty ? [] : inPairs(collections)), [isEmpty, collections]);
  // Merovane's shop stands alone, so it gets neither the bar nor the swipe.
  const hasTabs = hasNftTabs() && !isMerovane;
  const { index = 0 } = useChosenTab("nftRewardsIndex");
  const swipe = useTabSwipe(
    useCallback(
      (step) => {
        // For an array, `in` tests whether the position exists. From index 0, a step of -1 gives
        // -1, which doesn't, so a swipe past either end is ignored.
        if (index + step in nftTabs) {
          navigationValues.setValue("nftRewardsIndex", { index: index + step });
        }
      },
      [index],
    ),
  );
  // Both cells are rendered even if the row has one collection: the empty cell keeps the last card
  // at half the width.
  const renderItem = useCallback(
    ({ item }: { readonly item: readonly NftPartnerCollection[] }) => (
      <View style={styles.row}>
        {[0, 1].map((column) => (
          <View key={column} style={styles.cell}>
            {item[column] && <NftCollectionCard shop={shop} collection={item[column]} />}
          </View>
        ))}
      </View>
    ),
    [shop],
  );
  // Without tabs, `false` is spread, which adds no props, so the page has no swipe handlers.
  return (
    <View {...(hasTabs && swipe)} style={styles.page}>
      <StickyBarList
        top={<NftRewardsHead shop={shop} place={place} isMerovane={isMerovane} />}
        bar={hasTabs && <NftTabBar />}
        data={rows}
        keyExtractor={keyOf}
        renderItem={renderItem}
        ListEmptyComponent={
          <PageContent
            status={status}
            isEmpty
            skeleton={<NftGridSkeleton />}
            empty={{
              drawing: "gift",
              title: translate("NFT_REWARDS.EMPTY.TITLE"),
              text: translate("NFT_REWARDS.EMPTY.TEXT"),
            }}
            errorTitle={translate("NFT_REWARDS.EMPTY.ERROR")}
            onRetry={shop.load}
          >
            {null}
          </PageContent>
        }
        ListFooterComponent={<View style={styles.end} />}
      />
    </View>
  );
}

/**
 * Five collections make Math.ceil(5 / 2) = 3 rows, from the slices 0–2, 2–4 and 4–6. `slice` stops
 * at the end of the list, so the last row holds one.
 */
const inPairs = (collections: readonly NftPartnerCollection[]) =>
  Array.from({ length: Math.ceil(collections.length / 2) }, (_, row) =>
    collections.slice(2 * row, 2 * row + 2),
  );

/**
 * The index keeps keys unique even if an id occurs twice, as may happen in a list from the
 * backend. The id gives a row a new key when another collection takes its first place.
 */
const keyOf = (row: readonly NftPartnerCollection[], index: number) =>
  `${index} ${row[0]?.collectionId}`;

/** Switches between the site's own collections and those of all sites. */
function NftTabBar() {
  // The bar has the page's own background, so that rows scrolling beneath it don't show through.
  const { pageBackground: backgroundColor, divider: borderColor } = useAppTheme();
  return (
    <View style={[styles.tabs, { backgroundColor, borderColor }]}>
      <TextTabs
        tabs={nftTabs.map((tab) => ({
          key: tab,
          label: translate(`NFT_REWARDS.TABS.${tab.toUpperCase()}`),
        }))}
        selectedIndex={useNftTab()}
        onSelected={(index) => navigationValues.setValue("nftRewardsIndex", { index })}
      />
    </View>
  );
}

/**
 * Has the card's proportions, with a picture 128 high and two cards to a row, so that little moves
 * when the collections arrive.
 */
const NftGridSkeleton = () => (
  <SkeletonPage style={styles.skeleton}>
    {repeat(2, () => (
      <Row>
        {repeat(2, () => (
          <View style={styles.skeletonCard}>
            <SkeletonBlock height={128} radius={5} />
            <SkeletonBlock width="50%" height={16} radius={3} />
            <SkeletonBlock width="80%" height={12} radius={3} />
            <SkeletonBlock height={40} radius={5} />
          </View>
        ))}
      </Row>
    ))}
  </SkeletonPage>
);

/**
 * `end` leaves some space below the last row.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  row: { flexDirection: "row", gap: 8, padding: 8 },
  cell: { flex: 1 },
  end: { height: 24 },
  tabs: { borderBottomWidth: 1 },
  skeleton: { gap: 16, padding: 8 },
  skeletonCard: { flex: 1, gap: 8 },
});
