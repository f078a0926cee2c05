/*
 * Draws the page that blocks a player who has to be verified, with a button to start the check
 * again and one to log out. It keeps no state of its own: taps go to
 * `MandatorySumSubVerificationState`, whose flags come back as loading, failure and logout. The
 * identity controller only tells it whether the vendor's screens are open, which decides the layer
 * it's drawn in.
 */
import { Fragment, useEffect } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { SafeAreaProvider, SafeAreaView } from "react-native-safe-area-context";
import { translate } from "@/core/localization/translate";
import { useModalFocus } from "@/core/platform/useModalFocus";
import { WindowOverlay } from "@/core/platform/WindowOverlay";
import { watchBackButton } from "@/core/platform/watchBackButton";
import { useController } from "@/core/state/useController";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { PageFooter } from "@/ui_kit/frames/PageFooter";
import { NoticeBox } from "@/ui_kit/messages/NoticeBox";
import { EmptyStateView } from "@/ui_kit/states/EmptyStateView";
import { IdentitySdkController } from "../IdentitySdkController";
import { MandatorySumSubVerificationState } from "../MandatorySumSubVerificationState";

/** Only passing the check or logging out closes it. */
const stay = () => undefined;

/** Covers the whole app until the operator has verified the player. */
export function MandatorySumSubVerification() {
  const { pageBackground: backgroundColor } = useAppTheme();
  const isCheckOpen = useController(IdentitySdkController, ({ isOpen }) => isOpen);
  const state = useController(MandatorySumSubVerificationState);
  // A logout also counts as loading here, since `runVerificationForRestrictedClient` returns
  // without doing anything in both cases.
  const isLoading = useController(
    MandatorySumSubVerificationState,
    ({ isLoading, isLeaving }) => isLoading || isLeaving,
  );
  // Read separately from `isLoading`, because logging out has to stay possible during a check:
  // then `isLoading` is true, `isLeaving` is false, and only the first button is busy.
  const isLeaving = useController(MandatorySumSubVerificationState, ({ isLeaving }) => isLeaving);
  // Starting another check sets this back to false, so the notice disappears as soon as the player
  // tries again.
  const hasFailed = useController(MandatorySumSubVerificationState, ({ hasFailed }) => hasFailed);
  const first = useModalFocus();
  // The effect returns what `watchBackButton` returns, so React uses that as the cleanup on
  // unmount. The empty list keeps one registration per mount.
  useEffect(() => watchBackButton(stay), []);

  // On iPhones an overlay would also cover the vendor's screens.
  const Layer = isCheckOpen ? Fragment : WindowOverlay;
  // When `Layer` changes between `Fragment` and `WindowOverlay`, React unmounts everything inside
  // and builds it again. Whatever must survive the opening or closing of a check therefore belongs
  // in the controllers, not in a component below this point.
  return (
    <Layer>
      <View
        role="dialog"
        aria-modal
        aria-label={translate("BLOCKERS.SPORT_BLOCKER.VERIFICATION_REQUIRED")}
        accessibilityViewIsModal
        style={[StyleSheet.absoluteFill, { backgroundColor }]}
      >
        <SafeAreaProvider>
          <SafeAreaView edges={["top", "left", "right"]} style={styles.page}>
            <ScrollView style={styles.page} contentContainerStyle={styles.content}>
              <View ref={first} accessible tabIndex={-1} style={styles.reason}>
                <EmptyStateView
                  drawing="identity"
                  title={translate("BLOCKERS.SPORT_BLOCKER.VERIFICATION_REQUIRED")}
                  text={translate("BLOCKERS.MANDATORY_VERIFICATION.DESCRIPTION")}
                />
              </View>
            </ScrollView>
            {hasFailed && (
              <View role="alert" style={styles.notice}>
                <NoticeBox
                  isWarning
                  text={`${translate("USER.USER_PAGE.VERIFY_ERROR_DIALOG")}. ${translate("BLOCKERS.MANDATORY_VERIFICATION.TRY_AGAIN")}`}
                />
              </View>
            )}
          </SafeAreaView>
          <PageFooter>
            <View style={styles.buttons}>
              <CustomButton
                style="secondary"
                text={translate("USER.USER_PAGE.SUM_SUB_VERIFICATION")}
                isLoading={isLoading}
                onTap={() => state.runVerificationForRestrictedClient()}
                testID="MandatorySumSubVerification_Retry"
              />
              <CustomButton
                style="transparent"
                text={translate("LEFT_DRAWER.SIGN_OUT_BUTTON")}
                isEnabled={!isLeaving}
                onTap={() => state.logOut()}
              />
            </View>
          </PageFooter>
        </SafeAreaProvider>
      </View>
    </Layer>
  );
}

/**
 * The content grows to at least the height of the scroll view, and longer text scrolls. Its width
 * stops at 480: on a screen 800 wide, 160 stay free on each side.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { flexGrow: 1, alignSelf: "center", width: "100%", maxWidth: 480 },
  reason: { flexGrow: 1 },
  notice: { padding: 8 },
  buttons: { gap: 4 },
});
