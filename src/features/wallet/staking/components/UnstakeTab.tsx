/*
 * Puts the history of staking and unstaking below the shared form in its unstake mode. The form
 * follows the state of the balance, and the history a state of its own, so a history that is
 * loading or empty doesn't take the form away. `onStake` serves only the button of the empty
 * history.
 */
import { useEffect } from "react";
import { View } from "react-native";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { SectionHeader } from "@/ui_kit/rows/SectionHeader";
import { FilteredListSkeleton } from "@/ui_kit/skeletons/moneySkeletons";
import { PageContent } from "@/ui_kit/states/PageContent";
import { StakingController } from "../StakingController";
import { StakeForm } from "./StakeForm";
import { StakeHistoryCard } from "./stakeCards";
import { stakeEmptyList } from "./stakeEmptyList";

/** The tab to unstake tokens, with the history of staking and unstaking. */
export function UnstakeTab({ onStake }: { readonly onStake: () => void }) {
  const { stakeHistory } = useController(StakingController);
  // Concerns the history only; the form reads the status of the balance itself.
  const status = useController(StakingController, (it) => it.stakeHistory.status);
  const entries = useController(StakingController, (it) => it.stakeHistory.value);
  // The returned disposer ends the watching on unmount, or before the effect runs again for
  // another `stakeHistory`.
  useEffect(() => stakeHistory.watch(), [stakeHistory]);
  return (
    <StakeForm order="unstake">
      <SectionHeader title={translate("STAKE_AND_EARN.STAKING_HISTORY")} />
      <View>
        <PageContent
          status={status}
          isEmpty={entries.length === 0}
          skeleton={<FilteredListSkeleton count={2} />}
          empty={stakeEmptyList(onStake)}
          onRetry={stakeHistory.load}
        >
          {entries.map((entry, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: an id may be missing.
            <StakeHistoryCard key={`${entry.id} ${index}`} {...entry} />
          ))}
        </PageContent>
      </View>
    </StakeForm>
  );
}
