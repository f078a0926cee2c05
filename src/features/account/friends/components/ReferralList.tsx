/*
 * Lists the friends who registered, with their client IDs and registration dates, under a header
 * that counts them. Records and status come from the controller's `referrals` resource, which is
 * watched while the list is mounted. Retrying after a failure and pulling the list down both call
 * the same `load`. A tap on a friend's name copies the ID.
 */
import { useEffect } from "react";
import { FlatList, StyleSheet, View } from "react-native";
import { formatEpochSeconds } from "@/core/formats/dateFormatPattern";
import { translate } from "@/core/localization/translate";
import { translateWith } from "@/core/localization/translateWith";
import { copyText } from "@/core/platform/copyText";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { PullToRefresh } from "@/ui_kit/frames/PullToRefresh";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { SectionHeader } from "@/ui_kit/rows/SectionHeader";
import { repeat, SkeletonPage, Spread } from "@/ui_kit/skeletons/skeletonParts";
import { PageContent } from "@/ui_kit/states/PageContent";
import { SkeletonBlock } from "@/ui_kit/states/SkeletonBlock";
import { AppText } from "@/ui_kit/text/AppText";
import { useLeftToRight } from "@/ui_kit/text/useLeftToRight";
import { ReferFriendController, type ReferralRecord } from "../ReferFriendController";

const textOf = (name: string) => translate(`USER.USER_PAGE.REFER_A_FRIEND.${name}`);

/** Friends who have registered with the player's link. */
export function ReferralList() {
  const { referrals } = useController(ReferFriendController);
  const status = useNotifier(referrals, (it) => it.status);
  const records = useNotifier(referrals, (it) => it.value);
  // Hands React the result of `watch` as the cleanup, so that watching stops with the component.
  useEffect(() => referrals.watch(), [referrals]);
  // The index is part of the key, so that a client ID that occurs twice still gives unique keys:
  // ID 7 in the first and third places becomes "7 0" and "7 2". `load` is passed on without its
  // object, so it must work without `this`.
  return (
    <PageContent
      status={status}
      isEmpty={records.length === 0}
      skeleton={<Skeleton />}
      empty={{
        drawing: "person",
        title: textOf("NO_REFERRALS.TITLE"),
        text: textOf("NO_REFERRALS.DESCRIPTION"),
      }}
      onRetry={referrals.load}
    >
      <FlatList
        data={records}
        keyExtractor={({ clientId }, index) => `${clientId} ${index}`}
        ListHeaderComponent={<SectionHeader title={textOf("REGISTERED")} count={records.length} />}
        renderItem={({ item }) => <ReferralRow record={item} />}
        refreshControl={
          <PullToRefresh isRefreshing={status === "loading"} onRefresh={referrals.load} />
        }
      />
    </PageContent>
  );
}

function ReferralRow({ record: { clientId, created } }: { readonly record: ReferralRecord }) {
  const { divider: borderColor } = useAppTheme();
  const leftToRight = useLeftToRight();
  // The translation takes text values, hence the conversion of the numeric ID.
  const name = translateWith("USER.USER_PAGE.REFER_A_FRIEND.REFERRAL_ID_TITLE", {
    id: `${clientId}`,
  });
  // Only the bare ID is copied, not the translated title around it: for client 7 the clipboard
  // gets "7". The label puts the word for copying before the title, as the icon alone doesn't say
  // what a tap does.
  return (
    <View style={[styles.row, { borderColor }]}>
      <CustomTapArea
        label={`${textOf("COPY")} ${name}`}
        hitSlop={12}
        onTap={() => copyText(`${clientId}`)}
        style={styles.name}
      >
        <AppText weight={500} style={styles.text}>
          {name}
        </AppText>
        <AppIcon name="copy" size={16} color="iconSecondary" />
      </CustomTapArea>
      <AppText color="textSecondary">
        {leftToRight(formatEpochSeconds(created, "dateWithoutTime"))}
      </AppText>
    </View>
  );
}

/**
 * Six rows, each with a wide block for the name and a narrower one for the date at the other end.
 */
const Skeleton = () => (
  <SkeletonPage style={styles.skeleton}>
    {repeat(6, () => (
      <Spread>
        <SkeletonBlock width={130} height={16} radius={3} />
        <SkeletonBlock width={80} height={16} radius={3} />
      </Spread>
    ))}
  </SkeletonPage>
);

/**
 * A placeholder 16 high plus the gap of 33 makes 49, the minimum height of a real row, so the rows
 * keep their pitch when the records replace the skeleton. `flexShrink` on both the tap area and
 * its text makes a long name give way to the date.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    gap: 12,
    minHeight: 49,
    paddingHorizontal: 16,
    borderBottomWidth: 1,
  },
  name: { flexShrink: 1, flexDirection: "row", alignItems: "center", gap: 8 },
  text: { flexShrink: 1 },
  // The spacing of the rows, with room for their header.
  skeleton: { gap: 33, paddingHorizontal: 16, paddingTop: 48 },
});
