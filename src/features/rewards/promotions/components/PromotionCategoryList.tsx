/*
 * Shows the promotions of one category as a scrolling list of cards. A PromotionListController
 * made for the page loads and filters them, and its status and promotions decide whether
 * PageContent gets a skeleton, an error, the empty state or the list. Retrying and pulling to
 * refresh both go through the controller's `load`, which asks for the same category again.
 */
import { useContext } from "react";
import { FlatList } from "react-native";
import { SafeAreaInsetsContext } from "react-native-safe-area-context";
import { translate } from "@/core/localization/translate";
import { useNotifier } from "@/core/state/useNotifier";
import { usePageController } from "@/core/state/usePageController";
import { useFabInset } from "@/ui_kit/frames/FabFrame";
import { PullToRefresh } from "@/ui_kit/frames/PullToRefresh";
import { PromotionsListSkeleton } from "@/ui_kit/skeletons/accountSkeletons";
import { PageContent } from "@/ui_kit/states/PageContent";
import type { CmsPromotion } from "../CmsPromotion";
import { PromotionListController } from "../PromotionListController";
import { noPromotions } from "./noPromotions";
import { PromotionCard } from "./PromotionCard";

interface Props {
  /** The category's slug on the site. */
  readonly slug: string;
}

/** The promotions of one category. */
export function PromotionCategoryList({ slug }: Props) {
  // The slug is handed over at the start. PromotionsPage also uses it as the key, so another slug
  // mounts a new list.
  const list = usePageController(PromotionListController, (list) => list.start(slug));
  // The controller keeps the same array unless a promotion has changed, so a notification without
  // news yields the same value here.
  const promotions = useNotifier(list, ({ promotions }) => promotions);
  const status = useNotifier(list, ({ status }) => status);
  const fabInset = useFabInset();
  const insets = useContext(SafeAreaInsetsContext);
  return (
    <PageContent
      status={status}
      isEmpty={promotions.length === 0}
      skeleton={<PromotionsListSkeleton />}
      empty={noPromotions()}
      errorTitle={translate("PROMOTIONS.GENERAL_ERROR_TITLE")}
      errorText={translate("PROMOTIONS.GENERAL_ERROR_SUBTITLE")}
      onRetry={list.load}
    >
      <FlatList
        data={promotions}
        keyExtractor={keyOf}
        renderItem={renderCard}
        initialNumToRender={3}
        contentContainerStyle={{ paddingBottom: (insets?.bottom ?? 0) + fabInset }}
        refreshControl={<PullToRefresh isRefreshing={status === "loading"} onRefresh={list.load} />}
      />
    </PageContent>
  );
}

/**
 * Stands outside the component, like `renderCard`, so that the list gets the same functions at
 * every render.
 */
const keyOf = ({ id }: CmsPromotion) => String(id);

const renderCard = ({ item }: { readonly item: CmsPromotion }) => (
  <PromotionCard promotion={item} />
);
