/*
 * Shows the categories of promotions as tabs above pages that can be swiped. The categories come
 * from CmsPagesController, and the chosen one is kept in the navigation values under
 * "promotionsScreenIndex". Tapping a tab and swiping both write there, and the index read back
 * from it drives the tabs and the pages, so the two can't drift apart. Each page then loads its
 * own promotions.
 */
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { navigationValues } from "@/core/navigation/navigationValues";
import type { PageProps } from "@/core/navigation/PageProps";
import { useChosenTab } from "@/core/navigation/useChosenTab";
import { useController } from "@/core/state/useController";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { AppBarAccountArea } from "@/features/balance/components/AppBarAccountArea";
import { CmsPagesController } from "@/features/content/CmsPagesController";
import { useRetryOnReturn } from "@/features/content/components/useRetryOnReturn";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { usePageFrame } from "@/page_frame/PageFrame";
import { PromotionsPageSkeleton } from "@/ui_kit/skeletons/accountSkeletons";
import { PageContent } from "@/ui_kit/states/PageContent";
import { SwipePages } from "@/ui_kit/tabs/SwipePages";
import { TextTabs } from "@/ui_kit/tabs/TextTabs";
import { noPromotions } from "../components/noPromotions";
import { PromotionCategoryList } from "../components/PromotionCategoryList";
import { findCategoryIndex } from "../findCategoryIndex";

/** The partner's promotions by category: a page, or a main tab of some sites. */
export function PromotionsPage({ arguments: titled }: PageProps<"PromotionsPage">) {
  // As a main tab, the page leaves out its own app bar.
  const isTab = usePageFrame().kind === "tab";
  return (
    <View style={styles.page}>
      {!isTab && (
        <MainAppBar
          title={titled?.title || translate("PROMOTIONS.TITLE")}
          actions={<AppBarAccountArea kind="sport" />}
        />
      )}
      <Categories />
    </View>
  );
}

function Categories() {
  const { divider: borderColor } = useAppTheme();
  const pages = useController(CmsPagesController);
  useRetryOnReturn(pages, "categories");
  const categories = useController(CmsPagesController, ({ categories }) => categories);
  const status = useController(CmsPagesController, statusOf);
  const wish = useChosenTab("promotionsScreenIndex");
  // Falls back to the first tab if the wish doesn't fit: with two categories, the index 5 becomes
  // 0. The same happens while the categories are still empty.
  const index = findCategoryIndex(categories, wish);
  // Writes an index without a key, because findCategoryIndex would prefer a key to the index.
  const select = (index: number) => navigationValues.setValue("promotionsScreenIndex", { index });
  return (
    <PageContent
      status={status}
      isEmpty={categories.length === 0}
      skeleton={<PromotionsPageSkeleton />}
      empty={noPromotions()}
      errorTitle={translate("PROMOTIONS.GENERAL_ERROR_TITLE")}
      errorText={translate("PROMOTIONS.GENERAL_ERROR_SUBTITLE")}
      onRetry={() => pages.reload("categories")}
    >
      <View style={[styles.tabs, { borderColor }]}>
        <TextTabs
          tabs={categories.map(({ slug, title }) => ({ key: slug, label: title }))}
          selectedIndex={index}
          onSelected={select}
        />
      </View>
      <SwipePages
        items={categories.map(({ slug }, id) => ({ id, slug }))}
        index={index}
        onSwiped={select}
        renderPage={renderPage}
      />
    </PageContent>
  );
}

function statusOf(pages: CmsPagesController) {
  // Checked before the failure, so that a retry shows as loading and not as the error before it.
  if (pages.isWaiting) return "loading";
  return pages.hasFailed("categories") ? "error" : "loaded";
}

/**
 * The pages' ids are mere positions. If the categories change, a position may get another slug;
 * the key then makes React mount a new list, which starts with that slug instead of keeping the
 * old promotions.
 */
const renderPage = ({ slug }: { readonly slug: string }) => (
  <PromotionCategoryList key={slug} slug={slug} />
);

const styles = StyleSheet.create({ page: { flex: 1 }, tabs: { borderBottomWidth: 1 } });
