/*
 * Shows an info icon that opens an alert with the dates of the registration and of the last
 * acceptance of the terms. The dates are formatted and filtered before anything is drawn, so
 * `AccountInfoList` receives finished texts and the button disappears if there are none to tell.
 */
import { StyleSheet, View } from "react-native";
import { showAlert } from "@/core/feedback/showAlert";
import { parseUtcDate } from "@/core/formats/parseUtcDate";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { AppText } from "@/ui_kit/text/AppText";

const textOf = (name: string) => translate(`USER.ACCOUNT_INFO.${name}`);

/** The dates when the player registered and accepted the terms. */
export function AccountInfoButton() {
  const session = useController(UserSessionController, ({ profile }) => profile.session);
  // Formatting comes before filtering because the test is on the result: a date that comes out as
  // an empty text is left out, and its title with it.
  const facts = [
    { title: textOf("REGSTRATION_DATE"), date: session.regDate },
    { title: textOf("LAST_TC_ACCEPT_DATE"), date: session.termsAcceptanceDate },
  ]
    .map(({ title, date }) => ({ title, date: parseUtcDate(date, "dayMonthFullYear") }))
    .filter(({ date }) => date !== "");
  if (facts.length === 0) return null;
  // The list is created on the tap, with the facts of the latest render. It does not follow later
  // changes of the profile while the alert is open.
  const tell = () =>
    showAlert(textOf("MODAL.TITLE"), { content: <AccountInfoList facts={facts} /> });
  return (
    <CustomTapArea label={textOf("MODAL.TITLE")} hitSlop={slop} onTap={tell}>
      <AppIcon name="info" size={16} color="iconSecondary" />
    </CustomTapArea>
  );
}

interface ListProps {
  readonly facts: readonly { readonly title: string; readonly date: string }[];
}

const AccountInfoList = ({ facts }: ListProps) => (
  <View style={styles.list}>
    {facts.map(({ title, date }) => (
      <View key={title} style={styles.row}>
        <AppText size="small" color="textSecondary" style={styles.title}>
          {title}
        </AppText>
        <AppText size="small" weight={600}>
          {date}
        </AppText>
      </View>
    ))}
  </View>
);

/**
 * Enlarges the touch area around the icon of 16 to a height of 14 + 16 + 14 = 44. The right side
 * gets less because the player's id, which can be tapped too, stands next to it.
 */
const slop = { top: 14, bottom: 14, left: 14, right: 3 };

const styles = StyleSheet.create({
  list: { alignSelf: "stretch", gap: 8, paddingTop: 8 },
  row: { flexDirection: "row", gap: 8 },
  title: { flex: 1 },
});
