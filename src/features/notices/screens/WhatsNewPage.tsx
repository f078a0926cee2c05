/*
 * Lists the notes that WhatsNewController holds, as cards under a header with today's date.
 * PageContent gets the loading status and whether the list is empty, along with the skeleton, the
 * empty state and the retry action to show in place of the list. The page doesn't load anything
 * when it opens: it calls load() only for a retry or when the player pulls the list down.
 */
import { FlatList, StyleSheet, View } from "react-native";
import { dateFormatPattern } from "@/core/formats/dateFormatPattern";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { PullToRefresh } from "@/ui_kit/frames/PullToRefresh";
import { SectionHeader } from "@/ui_kit/rows/SectionHeader";
import { PageContent } from "@/ui_kit/states/PageContent";
import { SkeletonBlock } from "@/ui_kit/states/SkeletonBlock";
import { useLeftToRight } from "@/ui_kit/text/useLeftToRight";
import { WhatsNewCard } from "../components/WhatsNewCard";
import { WhatsNewController } from "../WhatsNewController";

/** What is new on the site, except for what the player has dismissed. */
export function WhatsNewPage() {
  // Taken for its load() method; what the page displays comes from the two selectors below.
  const whatsNew = useController(WhatsNewController);
  const items = useController(WhatsNewController, ({ items }) => items);
  const status = useController(WhatsNewController, ({ status }) => status);
  const leftToRight = useLeftToRight();
  // Worked out on each render, so a page left open past midnight keeps the old date until
  // something renders it again.
  const today = dateFormatPattern(new Date(), "dateWithoutTime");
  // The list needs strings as keys, hence the template around the id. The pull indicator follows
  // the controller's status, so it also turns during a load that wasn't started by pulling.
  return (
    <View style={styles.page}>
      <MainAppBar title={translate("WHATS_NEW_NOTIFICATIONS.TITLE")} />
      <PageContent
        status={status}
        isEmpty={items.length === 0}
        skeleton={<Skeleton />}
        empty={{
          drawing: "envelope",
          title: translate("WHATS_NEW_NOTIFICATIONS.NO_DATA"),
          text: translate("WHATS_NEW_NOTIFICATIONS.NO_DATA_SUBTITLE"),
        }}
        onRetry={() => whatsNew.load()}
      >
        <FlatList
          data={items}
          keyExtractor={({ id }) => `${id}`}
          renderItem={({ item }) => <WhatsNewCard item={item} />}
          ListHeaderComponent={<SectionHeader title={leftToRight(today)} />}
          refreshControl={
            <PullToRefresh isRefreshing={status === "loading"} onRefresh={() => whatsNew.load()} />
          }
        />
      </PageContent>
    </View>
  );
}

/**
 * Four bars in place of the text. The widths serve as keys, too, so they must differ from each
 * other.
 */
const Skeleton = () => (
  <View style={styles.skeleton}>
    {["75%", "60%", "80%", "50%"].map((width) => (
      <SkeletonBlock key={width} width={width as `${number}%`} height={16} radius={3} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1 },
  skeleton: { gap: 48, paddingHorizontal: 16, paddingVertical: 44 },
});
