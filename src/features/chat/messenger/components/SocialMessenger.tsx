/*
 * Puts the messenger on the players' public chat and works out whether the player may write there.
 * The session supplies the loaded flag, and `readChatEligibility` derives the two conditions from
 * it. Their outcome goes to `MessengerFrame` as `readOnly`, and also decides on the notice below
 * the frame. Until the profile has loaded, a skeleton stands in and no alert appears.
 */
import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import type { JsonObject } from "@/core/backend/protocol";
import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import { openPage } from "@/core/navigation/openPage";
import { openDocumentsPage } from "@/core/navigation/pageOpeners";
import { useController } from "@/core/state/useController";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { AppText } from "@/ui_kit/text/AppText";
import { ChatSkeleton } from "../../components/ChatSkeleton";
import { readChatEligibility } from "../readChatEligibility";
import { MessengerFrame } from "./MessengerFrame";

interface Props {
  /**
   * Callers give a `link` within the messenger; the sharing page adds a `dudToken`.
   */
  readonly initialPage?: JsonObject;
  /** Whether the player has opened the chat. Once closed, it stays mounted, but shows no alerts. */
  readonly isOpen: boolean;
  readonly isTalk?: boolean;
}

/**
 * The public chat of all players. Those who aren't verified, or haven't deposited lately, can only read,
 * and are told why.
 */
export function SocialMessenger({ initialPage, isOpen, isTalk }: Props) {
  // This and the other hooks must stay above the early return: React needs the same hooks in the
  // same order on every render.
  const isKnown = useController(UserSessionController, (session) => session.isProfileLoaded);
  const isVerified = useController(
    UserSessionController,
    (user) => readChatEligibility(user).isVerified,
  );
  // Whole days count: a deposit 10.9 days ago gives 10 and still passes, one 11 days ago doesn't.
  // No deposit time gives 0 days, which passes.
  const hasDeposited = useController(
    UserSessionController,
    (user) => readChatEligibility(user).hasDeposited,
  );
  // Runs again when one of the three values changes, so each reopening with an outdated deposit
  // shows the alert again, while closing shows nothing.
  useEffect(() => {
    if (isOpen && isKnown && !hasDeposited) showChatDepositAlert();
  }, [isOpen, isKnown, hasDeposited]);
  if (!isKnown) return <ChatSkeleton />;
  const readOnly = !isVerified || !hasDeposited;
  // Without an initial page, the spread adds nothing, so the wish lacks that key rather than
  // holding `undefined`.
  return (
    <View style={styles.frame}>
      <MessengerFrame wish={{ readOnly, ...(initialPage && { initialPage }) }} isTalk={isTalk} />
      {readOnly && <ReadingOnly isVerified={isVerified} />}
    </View>
  );
}

/**
 * Verification comes first: a player who lacks both conditions reads only about verifying, and
 * sees the deposit text once verified.
 */
function ReadingOnly({ isVerified }: { readonly isVerified: boolean }) {
  const { surface: backgroundColor } = useAppTheme();
  return (
    <View style={[styles.reason, { backgroundColor }]}>
      <AppText size="caption" color="textSecondary" style={styles.text}>
        {translate(isVerified ? "CHAT.COMMON.DEPOSIT.TEXT" : "CHAT.COMMON.VERIFY.TEXT")}
      </AppText>
      {!isVerified && (
        <CustomButton
          style="secondary"
          text={translate("CHAT.COMMON.VERIFY.TITLE")}
          onTap={openDocumentsPage}
        />
      )}
    </View>
  );
}

/**
 * Explains that writing requires a recent deposit. Reading without writing is fine, too, so neither
 * button stands out.
 */
const showChatDepositAlert = () =>
  showAlert(translate("CHAT.COMMON.ERROR.DEPOSIT.TITLE"), {
    subtitle: translate("CHAT.COMMON.ERROR.DEPOSIT.SUBTITLE"),
    primaryAction: {
      label: translate("CHAT.COMMON.ERROR.DEPOSIT.BUTTON.CONFIRM"),
      style: "ok",
      onPressed: () => openPage("WalletPage", { tab: "deposit", balance: "sport" }),
    },
    lastAction: { label: translate("CHAT.COMMON.ERROR.DEPOSIT.BUTTON.CLOSE"), style: "ok" },
  });

const styles = StyleSheet.create({
  frame: { flex: 1 },
  reason: { gap: 8, padding: 8 },
  text: { paddingHorizontal: 8 },
});
