/*
 * Shows the player's name, the id to copy, the labels for brands that have them, and the children
 * that the parent passes in. Until the profile has loaded, placeholders stand in for the texts,
 * while the children are laid out invisibly. Afterwards the real content takes the same order from
 * top to bottom.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { accountValues } from "@/core/brand/accountValues";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { useHiddenText } from "@/page_frame/useHiddenText";
import { SkeletonBlock } from "@/ui_kit/states/SkeletonBlock";
import { AppText } from "@/ui_kit/text/AppText";
import { CopiedNumber } from "@/ui_kit/text/CopiedNumber";
import { AccountInfoButton } from "./AccountInfoButton";
import { LoyaltyLabel } from "./LoyaltyLabel";
import { VerificationLabel } from "./VerificationLabel";

/** The player's name, and the id that the support asks for. */
export function PlayerIdentity({ children }: { readonly children?: ReactNode }) {
  const { id, firstName, lastName, username } = useController(
    UserSessionController,
    ({ profile }) => profile.personal,
  );
  const isLoaded = useController(UserSessionController, (session) => session.isProfileLoaded);
  // Has to stay above the early return, since React needs the same hooks in each render.
  const hide = useHiddenText();
  // Here the children sit in a view of their own, so React mounts them anew once the profile
  // arrives. State that they keep themselves would be lost at that point.
  if (!isLoaded) {
    return (
      <View style={styles.identity}>
        <SkeletonBlock width={140} height={24} radius={4} />
        <SkeletonBlock width={80} height={16} radius={4} />
        {accountValues.hasPlayerLabels && <SkeletonBlock width={100} height={20} radius={4} />}
        {children && (
          <View aria-hidden style={styles.unknown}>
            {children}
          </View>
        )}
      </View>
    );
  }
  // Empty parts are dropped before joining, so "Ana" and "" give "Ana" without a trailing space.
  // If both are empty, the username steps in. `hide` comes last and so covers either case.
  const name = hide([firstName, lastName].filter(Boolean).join(" ") || username);
  return (
    <View style={styles.identity}>
      <AppText
        size="title"
        weight={600}
        numberOfLines={2}
        maxFontSizeMultiplier={1.2}
        testID={`UserWidget_FirstAndLastName_${name}`}
      >
        {name}
      </AppText>
      <View style={styles.id}>
        <AccountInfoButton />
        <CopiedNumber
          value={id}
          text={translate("USER.USER_WIDGET.ID", { id })}
          copied={translate("USER.USER_WIDGET.ID_IN_BUFFER")}
          hitSlop={{ top: 24, bottom: 4, left: 3, right: 16 }}
          testID={`UserWidget_ID_${id}`}
          iconTestID="UserWidget_Icon_CopyUserID"
        />
      </View>
      {accountValues.hasPlayerLabels && (
        <View style={styles.labels}>
          <VerificationLabel />
          <LoyaltyLabel />
        </View>
      )}
      {children}
    </View>
  );
}

/**
 * The gap of 6 in `id` fits the touch margins of the info icon and the number, which reach 3 into
 * it from each side. With a smaller gap they would overlap.
 */
const styles = StyleSheet.create({
  identity: { flex: 1, gap: 4 },
  // Reserves the space until the profile has loaded.
  unknown: { opacity: 0 },
  id: { flexDirection: "row", alignItems: "center", gap: 6 },
  labels: { flexDirection: "row", flexWrap: "wrap", columnGap: 16, rowGap: 4 },
});
