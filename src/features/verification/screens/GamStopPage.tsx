/*
 * Shows a fixed text about GAMSTOP, with a link that opens its site. The page keeps no state, and
 * its wording, link included, comes from the translations.
 */
import { ScrollView, StyleSheet, View } from "react-native";
import { openUrl } from "@/core/links/openUrl";
import { translate } from "@/core/localization/translate";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { AppText } from "@/ui_kit/text/AppText";
import { InlineLink } from "@/ui_kit/text/InlineLink";

/** Explains how British players can exclude themselves from all sites at once. */
export function GamStopPage() {
  const address = translate("USER.USER_PAGE.GAM_STOP.POLICY.LINK");
  return (
    <View style={styles.page}>
      <MainAppBar title={translate("USER.USER_PAGE.GAM_STOP.TITLE")} />
      <ScrollView contentContainerStyle={styles.content}>
        <AppText size="headline" weight={600} role="heading">
          GAMSTOP
        </AppText>
        <AppText color="textSecondary">
          {`${translate("USER.USER_PAGE.GAM_STOP.POLICY.TEXT")} `}
          <InlineLink onPress={() => openUrl(`https://${address}`)}>{address}</InlineLink>
        </AppText>
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 }, content: { gap: 16, padding: 16 } });
