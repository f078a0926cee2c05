/*
 * Shows the staked balance, the token price and the list of rewards on one scrolling page. The
 * data comes from `StakingController`; mounting starts watching the rewards and the price, and
 * unmounting ends it. The rows at the top show at once, while the state of the rewards decides
 * only what stands below the section header. Pulling down reloads the rewards alone.
 */
import { useEffect } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { formatAmount } from "@/core/formats/formatAmount";
import { formatExactly } from "@/core/formats/formatExactly";
import { translate } from "@/core/localization/translate";
import { tokenCurrency } from "@/core/session/tokenCurrency";
import { useController } from "@/core/state/useController";
import { useHiddenText } from "@/page_frame/useHiddenText";
import { PullToRefresh } from "@/ui_kit/frames/PullToRefresh";
import { AmountRow } from "@/ui_kit/rows/AmountRow";
import { SectionHeader } from "@/ui_kit/rows/SectionHeader";
import { FilteredListSkeleton } from "@/ui_kit/skeletons/moneySkeletons";
import { PageContent } from "@/ui_kit/states/PageContent";
import { StakingController } from "../StakingController";
import { StakeRewardCard } from "./stakeCards";
import { stakeEmptyList } from "./stakeEmptyList";

/** The player's staked tokens, their value, and the rewards. */
export function StakedBalanceView({ onStake }: { readonly onStake: () => void }) {
  const { stakeRewards, stakedTokenPrice } = useController(StakingController);
  // Undefined while the balance is unknown, in which case the row shows 0.
  const staked = useController(StakingController, (it) => it.stakeBalance.value?.balance);
  const price = useController(StakingController, (it) => it.stakedTokenPrice.value);
  const status = useController(StakingController, (it) => it.stakeRewards.status);
  // Must be a list even before the first answer, since its length is read at each render.
  const rewards = useController(StakingController, (it) => it.stakeRewards.value);
  const hide = useHiddenText();
  // `watch` returns its disposer, which React runs as the effect's cleanup. Braces around the call
  // would drop it, and the watching would go on after the view is gone.
  useEffect(() => stakeRewards.watch(), [stakeRewards]);
  useEffect(() => stakedTokenPrice.watch(), [stakedTokenPrice]);
  // The pull indicator shows only when rewards are already listed. With an empty list, loading is
  // left to `PageContent` and its skeleton, so that the two don't show together.
  return (
    <ScrollView
      contentContainerStyle={styles.list}
      refreshControl={
        <PullToRefresh
          isRefreshing={status === "loading" && rewards.length > 0}
          onRefresh={stakeRewards.load}
        />
      }
    >
      <View style={styles.lines}>
        <AmountRow
          label={translate("STAKE_AND_EARN.STKZQ_BALANCE")}
          amount={translate("STAKE_AND_EARN.STKZQ_BALANCE.VALUE", {
            balance: hide(formatAmount(staked ?? 0, { currency: tokenCurrency })),
          })}
        />
        <AmountRow
          label={translate("STAKE_AND_EARN.STKZQ_REWARDED")}
          amount={translate("STAKE_AND_EARN.KZQ_STKQZ")}
        />
        <AmountRow
          label={translate("STAKE_AND_EARN.STKZQ_PRICE")}
          amount={translate("STAKE_AND_EARN.STKZQ_PRICE.VALUE", {
            stKZQprice: formatExactly(price, 0) || "0",
          })}
        />
      </View>
      <SectionHeader title={translate("STAKE_AND_EARN.REWARD_HISTORY")} />
      <PageContent
        status={status}
        isEmpty={rewards.length === 0}
        skeleton={<FilteredListSkeleton count={3} />}
        empty={stakeEmptyList(onStake)}
        onRetry={stakeRewards.load}
      >
        {rewards.map((reward, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: two may be alike.
          <StakeRewardCard key={`${reward.date} ${index}`} {...reward} />
        ))}
      </PageContent>
    </ScrollView>
  );
}

/**
 * `flexGrow` lets short content fill the height of the scroll view, while long content still
 * scrolls.
 */
const styles = StyleSheet.create({
  list: { flexGrow: 1 },
  lines: { paddingHorizontal: 16, paddingVertical: 8 },
});
