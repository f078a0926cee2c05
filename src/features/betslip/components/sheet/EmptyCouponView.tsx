/*
 * Chooses between three views for a slip without outcomes. A logged-in player gets a hint whose
 * words depend on the sheet's view state, with the switcher for quick bets below it. A guest gets
 * the exclusion notice if there is one, and otherwise a prompt with the buttons for logging in
 * and, where it's offered, joining. The session, the sheet and the exclusion are read through
 * hooks, so the view follows them without props.
 */
import { ScrollView, StyleSheet, View } from "react-native";
import { useExclusion } from "@/core/feedback/useExclusion";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { useNotifier } from "@/core/state/useNotifier";
import { UserSessionController } from "@/features/auth/UserSessionController";
import {
  isJoinOffered,
  onHeaderJoinNowTap,
  onHeaderLoginTap,
} from "@/features/balance/headerEntries";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { EmptyStateView } from "@/ui_kit/states/EmptyStateView";
import { BetslipController } from "../../BetslipController";
import { QuickDudSwitcherWidget } from "../quick/QuickDudSwitcherWidget";

/** The slip's main tab while it's empty. Guests see buttons to log in and register. */
export function EmptyCouponView() {
  const isLoggedIn = useController(UserSessionController, (session) => session.isLoggedIn);
  const { sheet } = useController(BetslipController);
  const isQuick = useNotifier(sheet, ({ viewState }) => viewState === "quickDud");
  const exclusion = useExclusion();
  // The hooks stay above this line, because React needs the same ones in the same order on each
  // render. The login check comes first, so an exclusion doesn't replace the view of a logged-in
  // player.
  if (isLoggedIn) {
    return (
      <>
        <ScrollView contentContainerStyle={styles.state}>
          <EmptyStateView
            drawing="receipt"
            title={translate(
              isQuick
                ? "COUPON.QUICK_DUD_SETTING_SHEET.SET_ALERT.TITLE"
                : "COUPON_EMPTY_STATE.TEXT",
            )}
            text={isQuick ? translate("COUPON.QUICK_DUD2.INFO.SUB_TITLE") : undefined}
          />
        </ScrollView>
        <QuickDudSwitcherWidget framed />
      </>
    );
  }
  // Replaces the prompt together with both buttons. The spread comes last, so a `drawing` in the
  // exclusion would win over the cone.
  if (exclusion) return <EmptyStateView drawing="cone" {...exclusion} />;
  return (
    <>
      <EmptyStateView drawing="receipt" title={translate("COUPON.NOT_LOGGED_IN.TEXT")} />
      <View style={styles.buttons}>
        {isJoinOffered() && (
          <View style={styles.button}>
            <CustomButton
              style="secondary"
              text={translate("APP_BAR_BALANCE_BUTTON.JOIN")}
              onTap={onHeaderJoinNowTap}
            />
          </View>
        )}
        <View style={styles.button}>
          <CustomButton
            style="outline"
            text={translate("APP_BAR_BALANCE_BUTTON.LOGIN")}
            onTap={onHeaderLoginTap}
          />
        </View>
      </View>
    </>
  );
}

/**
 * `flexGrow` makes short content fill the scroll view, while taller content still scrolls. The
 * buttons share their row equally, so the login button takes the full width if joining isn't
 * offered.
 */
const styles = StyleSheet.create({
  state: { flexGrow: 1 },
  buttons: { flexDirection: "row", gap: 8, paddingHorizontal: 8, paddingBottom: 12 },
  button: { flex: 1 },
});
