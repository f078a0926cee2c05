/*
 * Lists the collections on the invest book's betslip, with a row below them that deletes them all.
 * The betslip lives in `InvestBookController`; this page reads it through a selector and changes
 * it only by clearing it. Deleting goes through an alert first, and its OK button then empties the
 * betslip and closes the page. Players who aren't logged in also get a footer with a login button.
 */
import { ScrollView, StyleSheet, View } from "react-native";
import { showAlert } from "@/core/feedback/showAlert";
import { useExclusion } from "@/core/feedback/useExclusion";
import { translate } from "@/core/localization/translate";
import type { PageProps } from "@/core/navigation/PageProps";
import { useController } from "@/core/state/useController";
import { LoginButton } from "@/features/auth/components/LoginButton";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { AppBarAccountArea } from "@/features/balance/components/AppBarAccountArea";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { useKeyboardAwareScroll } from "@/ui_kit/fields/useKeyboardAwareScroll";
import { PageFooter } from "@/ui_kit/frames/PageFooter";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { LinkRow } from "@/ui_kit/rows/LinkRow";
import { AppText } from "@/ui_kit/text/AppText";
import { InvestBetslipEntry } from "../invest/components/InvestBetslipEntry";
import { InvestBookController } from "../invest/InvestBookController";

/** The houses in which the player wants to invest, each with an amount. */
export function InvestBookBetslipPage({ close }: PageProps<"InvestBookBetslipPage">) {
  const investBook = useController(InvestBookController);
  // The collections' ids serve as React keys below, so they have to differ within one betslip.
  const betslip = useController(InvestBookController, (it) => it.betslip);
  const isLoggedIn = useController(UserSessionController, (session) => session.isLoggedIn);
  // An exclusion removes only the prompt in the footer: the login button is shown either way.
  const exclusion = useExclusion();
  // Spread into the `ScrollView` as props. `keyboardShouldPersistTaps` is "handled" there, so that
  // a tap on a button in the list works at once while the keyboard is open, instead of only
  // closing it.
  const list = useKeyboardAwareScroll();
  // This is the only place where the page closes itself. An empty betslip alone doesn't do it
  // here: the list would then show just the delete row.
  const clear = () => {
    investBook.clearBetslip();
    close();
  };
  return (
    <View style={styles.page}>
      <MainAppBar
        titleControl={
          <View style={styles.icon}>
            <AppIcon name="receipt" size={20} />
          </View>
        }
        title={translate("COUPON.CHAPTERS.BETSLIP")}
        actions={<AppBarAccountArea kind="sport" showsLogin={false} />}
      />
      <ScrollView {...list} keyboardShouldPersistTaps="handled" style={styles.page}>
        {betslip.map((collection) => (
          <InvestBetslipEntry key={collection.id} collection={collection} />
        ))}
        <LinkRow
          isDestructive
          isLast
          icon="trash"
          title={translate("COUPON.DELETE_ALL_BUTTON")}
          onTap={() => askToClear(clear)}
        />
      </ScrollView>
      {!isLoggedIn && (
        <PageFooter
          sum={
            exclusion ? undefined : (
              <View style={styles.prompt}>
                <AppIcon name="user" size={20} color="iconSecondary" />
                <AppText style={styles.text}>{translate("COUPON.ERROR.SIGN_ON_FOR_DUD")}</AppText>
              </View>
            )
          }
        >
          <LoginButton style="primary" text={translate("LOGIN.BUTTONS.LOGIN")} />
        </PageFooter>
      )}
    </View>
  );
}

/**
 * Completes a text key: `textOf("TITLE")` translates `COUPON.CLEAR_COUPON_ALERT.TITLE`.
 */
const textOf = (name: string) => translate(`COUPON.CLEAR_COUPON_ALERT.${name}`);

/**
 * Only the OK action carries a callback, so choosing cancel leaves the betslip as it is.
 */
const askToClear = (onPressed: () => void) =>
  showAlert(textOf("TITLE"), {
    subtitle: textOf("SUB_TITLE"),
    primaryAction: { label: textOf("OK_BUTTON"), style: "ok", onPressed },
    lastAction: { label: textOf("CANCEL_BUTTON"), style: "cancel" },
  });

/**
 * `text` takes the width that the icon leaves in the prompt, so a long sentence wraps instead of
 * running out of the row.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  icon: { height: "100%", justifyContent: "center", paddingEnd: 8 },
  prompt: { flexDirection: "row", alignItems: "center", gap: 8 },
  text: { flex: 1 },
});
