/*
 * Shows the player's referral link with ways to copy and share it, or a hint and a button that
 * creates one. The link and its status come from the controller's `link` resource, which is
 * watched while the component is mounted. One footer button serves both cases: without a link it
 * calls `createCode`, and once the reloaded link arrives it turns into the share button.
 */
import { useEffect } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { siteConfig } from "@/core/config/siteConfig";
import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import { copyText } from "@/core/platform/copyText";
import { shareText } from "@/core/platform/shareText";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { PageFooter } from "@/ui_kit/frames/PageFooter";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { PageContent } from "@/ui_kit/states/PageContent";
import { SkeletonBlock } from "@/ui_kit/states/SkeletonBlock";
import { AppText } from "@/ui_kit/text/AppText";
import { ReferFriendController } from "../ReferFriendController";

const textOf = (name: string, values?: Record<string, string>) =>
  translate(`USER.USER_PAGE.REFER_A_FRIEND.${name}`, values);

/** The referral link, or the button that creates it. */
export function ReferralLink() {
  const friends = useController(ReferFriendController);
  const status = useNotifier(friends.link, (it) => it.status);
  const link = useNotifier(friends.link, (it) => it.value);
  // Taken from the controller, because the progress of the order isn't part of the `link`
  // resource.
  const isCreating = useController(ReferFriendController, (it) => it.isCreating);
  // The effect returns what `watch` returns, so React runs it as the cleanup on unmount or when
  // the controller changes.
  useEffect(() => friends.link.watch(), [friends]);
  // With the status "loaded" and no link, `isEmpty` is false, and the hint and the create button
  // appear. With another status and no link it's true. A link that is already known keeps it false
  // even during a reload.
  return (
    <PageContent
      status={status}
      // Offers to create a link only once it's known that there is none.
      isEmpty={status !== "loaded" && link === undefined}
      skeleton={<Skeleton />}
      empty={{ drawing: "person", title: textOf("TITLE") }}
      onRetry={friends.link.load}
    >
      <ScrollView contentContainerStyle={styles.content}>
        <AppText color="textSecondary" style={styles.words}>
          {textOf("DESCRIPTION")}
        </AppText>
        <LinkBox link={link} />
      </ScrollView>
      <PageFooter caption={textOf("AGE", { age: `${siteConfig().partner.minAgeUser}` })}>
        <CustomButton
          style="secondary"
          text={textOf(link ? "SHARE_CODE" : "CREATE_CODE")}
          isLoading={isCreating}
          onTap={() => (link ? shareText(link) : friends.createCode())}
        />
      </PageFooter>
    </PageContent>
  );
}

function LinkBox({ link }: { readonly link: string | undefined }) {
  const { inputFill: backgroundColor } = useAppTheme();
  // Returning early also narrows `link` to a string for `copy` below.
  if (!link) {
    return (
      <View style={[styles.box, styles.hint, { backgroundColor }]}>
        <AppText color="textSecondary">{textOf("LINK_HINT")}</AppText>
      </View>
    );
  }
  // Waits for the copy first: if it fails, the alert that announces it isn't shown.
  const copy = async () => {
    await copyText(link);
    showAlert(textOf("LINK_IN_BUFFER"));
  };
  return (
    <View style={[styles.box, { backgroundColor }]}>
      <AppText selectable style={styles.link}>
        {link}
      </AppText>
      <CustomTapArea label={textOf("COPY")} hitSlop={10} onTap={copy}>
        <AppIcon name="copy" color="iconSecondary" />
      </CustomTapArea>
    </View>
  );
}

/**
 * Uses the same `content` style as the loaded page, so that the placeholders for the text and the
 * box keep its gap and padding.
 */
const Skeleton = () => (
  <View style={styles.content}>
    <SkeletonBlock height={60} radius={5} />
    <SkeletonBlock height={56} radius={5} />
  </View>
);

/**
 * `hint` is added on top of `box`: it centres the text and keeps the box at least 40 high. In the
 * filled box, `link` takes the width that the copy icon leaves.
 */
const styles = StyleSheet.create({
  content: { gap: 16, paddingHorizontal: 8, paddingVertical: 16 },
  words: { paddingHorizontal: 8 },
  box: { flexDirection: "row", alignItems: "center", gap: 12, borderRadius: 5, padding: 8 },
  hint: { justifyContent: "center", minHeight: 40 },
  // Wraps a long link instead of shortening it, so that players see what they copy.
  link: { flex: 1, minWidth: 0 },
});
