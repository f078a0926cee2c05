import { translate } from "@/core/localization/translate";

/** The empty state for players who haven't staked anything yet. */
export const stakeEmptyList = (onStake: () => void) =>
  ({
    drawing: "wallet",
    title: translate("STAKE_AND_EARN.EMPTY_LIST.TITLE"),
    text: translate("STAKE_AND_EARN.EMPTY_LIST.SUB_TITLE"),
    action: { text: translate("STAKE_AND_EARN.STAKE_NOW"), onTap: onStake },
  }) as const;
