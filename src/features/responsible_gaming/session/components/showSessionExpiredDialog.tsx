/*
 * Builds the alert that asks whether to stay logged in, and returns the disposer of showAlert to
 * the caller. The answers come in as two callbacks, so nothing here changes the session itself.
 * For brands with the extended dialog, the alert also offers the history of bets, help and safer
 * gambling, and each of these counts as the answer to stay.
 */
import { StyleSheet, View } from "react-native";
import { limitValues } from "@/core/brand/limitValues";
import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import { openMyBetsPage } from "@/core/navigation/openMyBetsPage";
import { openHelpPage, openSaferGamblingPage } from "@/core/navigation/pageOpeners";
import type { Disposer } from "@/core/state/Disposer";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { AppText } from "@/ui_kit/text/AppText";
import type { StayAnswers } from "../SessionDurationController";

const textOf = (key: string, values?: Record<string, string>) =>
  translate(`USER.SESSION_EXPIRED.DIALOG.${key}`, values);

/** Asks players who have been logged in for as long as they wanted whether to stay. */
export function showSessionExpiredDialog(
  minutes: number,
  { onStay, onLogout }: StayAnswers,
): Disposer {
  // Decides about both extras together: the links in the content and the additional button for the
  // bets.
  const isExtended = limitValues.extendedSessionExpiredDialog;
  /** Opening help or the history of bets keeps the player logged in. */
  const leadTo = (open: () => void) => () => {
    // Gives the answer first, so that the question is settled before another page opens.
    onStay();
    open();
  };
  // The values for translated texts must be strings, so 240 is passed as "240".
  const time = { minutes: String(minutes) };
  // Without `as const`, TypeScript would widen `style` from "ok" to any string.
  const bets = {
    label: textOf("DUD_HISTORY"),
    style: "ok",
    onPressed: leadTo(openMyBetsPage),
  } as const;
  return showAlert(textOf("TITLE", time), {
    subtitle: textOf("SUB_TITLE", time),
    content: isExtended && <SessionExpiryLinks leadTo={leadTo} />,
    primaryAction: { label: textOf("BUTTON.CONFIRM"), style: "ok", onPressed: onStay },
    actions: isExtended ? [bets] : [],
    lastAction: { label: textOf("BUTTON.CANCEL"), style: "ok", onPressed: onLogout },
  });
}

interface LinksProps {
  /**
   * Wraps a page opener into a tap handler. Calling it during rendering opens nothing; only the
   * returned function does.
   */
  readonly leadTo: (open: () => void) => () => void;
}

const SessionExpiryLinks = ({ leadTo }: LinksProps) => (
  <View style={styles.links}>
    <DialogLink text={textOf("CONTACT_US")} onTap={leadTo(openHelpPage)} />
    <DialogLink text={textOf("SAFER_GAMBLING")} onTap={leadTo(openSaferGamblingPage)} />
  </View>
);

const DialogLink = ({ text, onTap }: { readonly text: string; readonly onTap: () => void }) => (
  <CustomTapArea role="link" onTap={onTap} style={styles.link}>
    <AppText weight={600} color="accentLink">
      {text}
    </AppText>
  </CustomTapArea>
);

const styles = StyleSheet.create({
  links: { marginTop: 4 },
  link: { minHeight: 44, alignItems: "center", justifyContent: "center", paddingHorizontal: 8 },
});
