/*
 * Shows a player's loyalty points and status, and reads them straight from LoyaltyController.
 * Mounting starts the controller's watch; from then on `info` fills the page, while the levels
 * arrive with a status of their own. So the page can show the points first and add the status card
 * and the list of levels when those are known. `place` is passed down to the points summary and on
 * to the shop. The buttons sit below the scrolling area and stay in view while the content moves.
 */
import { useEffect } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { isLoadPending } from "@/core/backend/LoadStatus";
import { loyaltyValues } from "@/core/brand/loyaltyValues";
import { siteConfig } from "@/core/config/siteConfig";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import { openInformationPage, openLoyaltyShopPage } from "@/core/navigation/pageOpeners";
import { useController } from "@/core/state/useController";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { PageFooter } from "@/ui_kit/frames/PageFooter";
import { PullToRefresh } from "@/ui_kit/frames/PullToRefresh";
import { LinkRow } from "@/ui_kit/rows/LinkRow";
import { LoyaltyProgramSkeleton } from "@/ui_kit/skeletons/accountSkeletons";
import { FilteredListSkeleton } from "@/ui_kit/skeletons/moneySkeletons";
import { PageContent } from "@/ui_kit/states/PageContent";
import { SectionContent } from "@/ui_kit/states/SectionContent";
import { SkeletonBlock } from "@/ui_kit/states/SkeletonBlock";
import { LoyaltyController } from "../../LoyaltyController";
import { LoyaltyPointsSummary } from "./LoyaltyPointsSummary";
import { LoyaltyStatusList } from "./LoyaltyStatusList";
import { StatusCard } from "./StatusCard";

/**
 * Dots in `name` lead deeper into the same group: "BUTTON.SHOP" gives LOYALTY_PROGRAM.BUTTON.SHOP.
 */
const textOf = (name: string) => translate(`LOYALTY_PROGRAM.${name}`);

/** The player's points and status. `place` is where they came to the programme from. */
export function LoyaltyStatusTab({ place }: { readonly place: string }) {
  const { watch, requestLoyaltyInfo } = useController(LoyaltyController);
  const info = useController(LoyaltyController, (it) => it.info.value);
  // Together with `info` it tells a first load from a refresh: loading without `info` leaves the
  // wait to the skeleton, and loading with it turns the pull indicator above the points that are
  // already there.
  const status = useController(LoyaltyController, (it) => it.infoStatus);
  // May be missing although `info` is there. A round placeholder then stands in while the levels
  // are pending; once they no longer are, its place stays empty.
  const level = useController(LoyaltyController, (it) => it.currentLevel);
  const isLevelComing = useController(LoyaltyController, (it) => isLoadPending(it.levelsStatus));
  // Whatever `watch` returns becomes the cleanup of the effect, so it runs when the tab unmounts.
  useEffect(() => watch(), [watch]);
  const { termsPage } = loyaltyValues;
  return (
    <>
      <ScrollView
        contentContainerStyle={styles.content}
        refreshControl={
          <PullToRefresh
            isRefreshing={info !== undefined && status === "loading"}
            onRefresh={requestLoyaltyInfo}
          />
        }
      >
        <PageContent
          status={status}
          isEmpty={!info}
          skeleton={<LoyaltyProgramSkeleton />}
          empty={{ drawing: "star", title: textOf("POINTS_ERROR") }}
          errorTitle={textOf("POINTS_ERROR")}
          onRetry={requestLoyaltyInfo}
        >
          {info && (
            <>
              {level && <StatusCard info={info} level={level} />}
              {!level && isLevelComing && (
                <SkeletonBlock width={80} height={80} radius={40} style={styles.ring} />
              )}
              <LoyaltyPointsSummary info={info} place={place} />
              {termsPage && (
                <LinkRow
                  icon="info"
                  title={textOf("TERMS_BUTTON")}
                  onTap={() =>
                    openInformationPage(termsPage, translate("LEFT_DRAWER.LOYALTY_PROGRAM"))
                  }
                />
              )}
              <Levels />
            </>
          )}
        </PageContent>
      </ScrollView>
      {info && <Footer place={place} />}
    </>
  );
}

/** Loaded apart from the points, which don't wait for the levels. */
function Levels() {
  // Needed here for the retry alone: a failure of the levels is shown and repeated inside this
  // section, and the points above stay as they are.
  const { loadLevels } = useController(LoyaltyController);
  const levels = useController(LoyaltyController, (it) => it.statusLevels);
  const status = useController(LoyaltyController, (it) => it.levelsStatus);
  return (
    <SectionContent
      status={status}
      isEmpty={levels.length === 0}
      skeleton={<FilteredListSkeleton count={3} />}
      errorText={textOf("LEVELS_ERROR")}
      onRetry={loadLevels}
    >
      <LoyaltyStatusList levels={levels} />
    </SectionContent>
  );
}

/**
 * Rendered once there is `info`, so a first load or its failure shows no buttons.
 */
function Footer({ place }: { readonly place: string }) {
  const canExchange = siteConfig().features.bonuses.loyaltyProgram.exchangeButton;
  return (
    <PageFooter>
      <CustomButton
        style="grey"
        text={textOf("BUTTON.SHOP")}
        onTap={() => openLoyaltyShopPage(place)}
      />
      {canExchange && (
        <CustomButton
          style="secondary"
          text={textOf("BUTTON.EXCHANGE")}
          onTap={() => openPage("LoyaltyExchangePointsPage")}
        />
      )}
    </PageFooter>
  );
}

/**
 * `flexGrow` lets short content, such as an error, take the full height. The margin of `ring`
 * equals the padding of StatusCard, and its size of 80 that of StatusRing.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingBottom: 12 },
  ring: { margin: 16 },
});
