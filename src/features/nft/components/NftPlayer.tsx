/*
 * Shows who is playing and how many points they have in the given shop. The name comes from the
 * session's profile and the points from the shop's `RewardPoints`, which this component reads but
 * never loads. Both pass through `hide`, from `useHiddenText`, before they are shown. Until there
 * are points or a reason to show something else, a skeleton takes their place.
 */
import { StyleSheet, View } from "react-native";
import { formatExactly } from "@/core/formats/formatExactly";
import { translate } from "@/core/localization/translate";
import { translateWith } from "@/core/localization/translateWith";
import { useController } from "@/core/state/useController";
import { UserAvatar } from "@/features/account/user_page/components/UserAvatar";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { useHiddenText } from "@/page_frame/useHiddenText";
import { InfoMark } from "@/ui_kit/rows/InfoMark";
import { SkeletonBlock } from "@/ui_kit/states/SkeletonBlock";
import { AppText } from "@/ui_kit/text/AppText";
import { NftRewardsWithdrawController } from "../NftRewardsWithdrawController";
import type { NftShop } from "../NftShop";

interface Props {
  readonly shop: NftShop;
  /** Merovane's shop doesn't load the points: unless another page has, it shows 0. */
  readonly isMerovane: boolean;
}

/** The player's avatar and name, with their points in this shop. */
export function NftPlayer({ shop, isMerovane }: Props) {
  const { firstName, lastName } = useController(
    UserSessionController,
    ({ profile }) => profile.personal,
  );
  // Undefined as long as no points are known. Points of 0 give a text, so they aren't mistaken for
  // missing ones.
  const amount = useController(
    NftRewardsWithdrawController,
    () => shop.rewards.value && formatExactly(shop.rewards.value.amount),
  );
  const hasFailed = useController(
    NftRewardsWithdrawController,
    () => shop.rewards.status === "error",
  );
  const hide = useHiddenText();
  // `filter(Boolean)` drops a missing name, so that a lone first or last name gets no stray space.
  const name = hide([firstName, lastName].filter(Boolean).join(" "));
  // Known points come first, even if a later reload has failed. Without them, Merovane's shop
  // shows 0, since it doesn't ask for any and a skeleton might stay for good; another shop shows a
  // dash after an error and the skeleton before that.
  const points = amount ?? (isMerovane ? formatExactly(0) : hasFailed ? "–" : undefined);
  return (
    <View style={styles.row}>
      <UserAvatar size={64} />
      <View style={styles.words}>
        <AppText size="small" color="textSecondary" numberOfLines={1}>
          {/* Zero-width space: an empty text has no height, and the points would jump when the name arrives. */}
          {name || "\u200b"}
        </AppText>
        {points === undefined ? (
          <SkeletonBlock width={140} height={24} radius={4} style={styles.amount} />
        ) : (
          <View style={styles.points}>
            <AppText size="display" weight={700} style={styles.number}>
              {translateWith("NFT_REWARDS.AVAILABLE_POINTS", { points: hide(points) })}
            </AppText>
            <InfoMark
              about={translate("NFT_REWARDS.INFO_TITLE")}
              title={translate("NFT_REWARDS.INFO_TITLE")}
              text={translate("NFT_REWARDS.INFO_SUBTITLE")}
            />
          </View>
        )}
      </View>
    </View>
  );
}

/**
 * `number` may shrink, which leaves room for the info mark beside a long amount. The margins of
 * `amount` bring the skeleton from 24 to 32 in height.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: 12, paddingHorizontal: 16 },
  words: { flex: 1 },
  points: { flexDirection: "row", alignItems: "center", gap: 12 },
  number: { flexShrink: 1 },
  amount: { marginVertical: 4 },
});
