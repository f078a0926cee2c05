/*
 * Shows a small table with the starting balance, total stake and profit of the session. The page
 * draws the frame, and an inner component starts SessionInfoController and follows its loading
 * status and value.
 */
import { ScrollView, StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { useNotifier } from "@/core/state/useNotifier";
import { usePageController } from "@/core/state/usePageController";
import { PlayersOnly } from "@/features/auth/components/PlayersOnly";
import { MainAppBar } from "@/page_frame/app_bar/MainAppBar";
import { PageContent } from "@/ui_kit/states/PageContent";
import { AppText } from "@/ui_kit/text/AppText";
import { ReportSkeleton, ReportTable } from "../reports/components/ReportTable";
import { SessionInfoController } from "../reports/SessionInfoController";

/**
 * Returns the key and not its text, because the table rows are given keys. Other uses pass the
 * result to translate.
 */
const keyOf = (name: string) => `USER.USER_PAGE.SESSION_INFO.${name}`;

/** The player's balance at the login, and their stakes and profit since. */
export const SessionInfoPage = () => (
  <View style={styles.page}>
    <MainAppBar title={translate(keyOf("TITLE"))} />
    <PlayersOnly>
      <Session />
    </PlayersOnly>
  </View>
);

/**
 * A child of PlayersOnly rather than part of the page, so its hooks start the controller only when
 * this component is actually rendered.
 */
function Session() {
  const session = usePageController(SessionInfoController, (it) => it.start());
  // Status and value are followed separately, because a finished load may still leave no value,
  // and then the empty state applies.
  const status = useNotifier(session, (it) => it.info.status);
  const info = useNotifier(session, (it) => it.info.value);
  return (
    <ScrollView contentContainerStyle={styles.content}>
      <AppText color="textSecondary" style={styles.words}>
        {translate(keyOf("DESCRIPTION"))}
      </AppText>
      <PageContent
        status={status}
        isEmpty={!info}
        skeleton={<ReportSkeleton />}
        empty={{ drawing: "receipt", title: translate(keyOf("TITLE")) }}
        onRetry={session.info.load}
      >
        {info && (
          <ReportTable
            rows={[
              [keyOf("START_BALANCE"), info.startBalance],
              [keyOf("TOTAL_STAKE"), info.totalStake],
              [keyOf("PROFIT"), info.profit],
            ]}
          />
        )}
      </PageContent>
    </ScrollView>
  );
}

/**
 * flexGrow lets short content fill the screen, while longer content can still scroll.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { flexGrow: 1 },
  words: { paddingHorizontal: 16, paddingTop: 16 },
});
