/*
 * Shows the staking tabs, inside `PlayersOnly`. The tab bar and the swiped pages share one index,
 * which is kept under the name `stakeAndEarnScreenIndex`. `StakingController` sets the same name
 * to lead the player to a certain tab.
 */
import { useEffect, useMemo } from "react";
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { useTabIndex } from "@/core/navigation/useTabIndex";
import { useController } from "@/core/state/useController";
import { PlayersOnly } from "@/features/auth/components/PlayersOnly";
import { useKzqAccountPrompt } from "@/features/auth/components/useKzqAccountPrompt";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { SwipePages } from "@/ui_kit/tabs/SwipePages";
import { TextTabBarButton } from "@/ui_kit/tabs/TextTabBarButton";
import { StakedBalanceView } from "../staking/components/StakedBalanceView";
import { StakeTab } from "../staking/components/StakeTab";
import { UnstakeTab } from "../staking/components/UnstakeTab";
import { StakingController } from "../staking/StakingController";

/**
 * The order is relied on elsewhere: `onStake` below goes to position 0, and `StakingController`
 * opens position 1 to show the withdrawals. Move an entry only together with those numbers.
 */
const tabs = [
  { id: 0, title: "STAKE_AND_EARN.TAB.STAKE", Content: StakeTab },
  { id: 1, title: "STAKE_AND_EARN.TAB.WITHDRAWALS", Content: UnstakeTab },
  { id: 2, title: "STAKE_AND_EARN.TAB.REWARDS", Content: StakedBalanceView },
];

/** Players stake tokens here to earn rewards. */
export const StakingPage = () => (
  <View style={styles.page}>
    <MainAppBar title={translate("STAKE_AND_EARN.FAQ.TITLE")} />
    <PlayersOnly>
      <Tabs />
    </PlayersOnly>
  </View>
);

/**
 * A component apart from the page, so that its hooks run only when `PlayersOnly` renders its
 * children.
 */
function Tabs() {
  const { stakeBalance } = useController(StakingController);
  const [index, setIndex] = useTabIndex("stakeAndEarnScreenIndex", tabs.length);
  useKzqAccountPrompt();
  // Watched here rather than in a tab, so the balance stays watched whichever tab is current.
  useEffect(() => stakeBalance.watch(), [stakeBalance]);
  // Kept until `setIndex` changes, so that a render doesn't hand `SwipePages` a new function. Each
  // tab's content gets `onStake`, which leads to the first tab.
  const renderPage = useMemo(
    () =>
      ({ Content }: (typeof tabs)[number]) => <Content onStake={() => setIndex(0)} />,
    [setIndex],
  );
  return (
    <>
      <TextTabBarButton
        titles={tabs.map(({ title }) => translate(title))}
        selectedIndex={index}
        isScrollable
        onTap={setIndex}
      />
      <SwipePages items={tabs} index={index} onSwiped={setIndex} renderPage={renderPage} />
    </>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
