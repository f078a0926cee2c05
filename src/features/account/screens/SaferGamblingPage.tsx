/*
 * Shows the safer gambling policy as Markdown, with a button below it that opens the partner's
 * page on the subject. It keeps no state.
 */
import { ScrollView, StyleSheet, View } from "react-native";
import { openUrl } from "@/core/links/openUrl";
import { partnerUrl } from "@/core/links/partnerUrl";
import { translate } from "@/core/localization/translate";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { MarkdownText } from "@/ui_kit/text/MarkdownText";

/**
 * The policy is the one text here that passes false for strip, since it goes to MarkdownText
 * rather than to a plain label.
 */
const textOf = (name: string, strip = true) =>
  translate(`USER.USER_PAGE.SAFER_GAMBLING.${name}`, undefined, strip);

/** Advice on how to stay in control, and a link to the partner's page about it. */
export function SaferGamblingPage() {
  // If partnerUrl gives no address, the button is left out and the policy still shows.
  const site = partnerUrl("/safer-gambling", "www");
  return (
    <View style={styles.page}>
      <MainAppBar title={textOf("TITLE")} />
      <ScrollView contentContainerStyle={styles.content}>
        <View style={styles.words}>
          <MarkdownText text={textOf("POLICY", false)} color="textSecondary" />
        </View>
        {site && (
          <CustomButton
            style="secondary"
            text={textOf("BUTTON")}
            onTap={() => openUrl(site.href)}
          />
        )}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { gap: 16, paddingTop: 16, paddingHorizontal: 8, paddingBottom: 16 },
  words: { paddingHorizontal: 8 },
});
