/*
 * Switches between two referral views with a row of tabs. One map from tab key to component drives
 * both the labels and the content, and the selected index links the two.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { PlayersOnly } from "@/features/auth/components/PlayersOnly";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { HairlineDivider } from "@/ui_kit/rows/HairlineDivider";
import { TextTabs } from "@/ui_kit/tabs/TextTabs";
import { ReferralLink } from "../friends/components/ReferralLink";
import { ReferralList } from "../friends/components/ReferralList";

/**
 * The order of the entries is the order of the tabs. Each key is also part of its label's
 * translation key, so renaming LINK needs a matching text.
 */
const tabs = { LINK: ReferralLink, REWARDS: ReferralList };

/** The player's referral link, and who has registered with it. */
export function ReferFriendPage() {
  const [index, setIndex] = useState(0);
  // Index 1 picks ReferralList. The fallback covers an index without an entry.
  const [, Content] = Object.entries(tabs)[index] ?? ["", ReferralLink];
  return (
    <View style={styles.page}>
      <MainAppBar title={translate("USER.USER_PAGE.REFER_A_FRIEND.TITLE")} />
      <PlayersOnly>
        <View>
          <TextTabs
            tabs={Object.keys(tabs).map((key) => ({
              key,
              label: translate(`USER.USER_PAGE.REFER_A_FRIEND.${key}.TITLE`),
            }))}
            selectedIndex={index}
            onSelected={setIndex}
          />
          <HairlineDivider />
        </View>
        <Content />
      </PlayersOnly>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
