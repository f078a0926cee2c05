import { StyleSheet, View } from "react-native";
import { useExclusion } from "@/core/feedback/useExclusion";
import { translate } from "@/core/localization/translate";
import { openLoginPage } from "@/core/navigation/loginPages";
import type { DrawingName } from "@/ui_kit/drawings/drawings";
import { EmptyStateView } from "@/ui_kit/states/EmptyStateView";
import { Spinner } from "@/ui_kit/states/Spinner";
import { usePlayerExpected } from "./usePlayerExpected";

interface Props {
  readonly drawing?: DrawingName;
  readonly title?: string;
  readonly text?: string;
  readonly testID?: string;
}

/**
 * Asks guests to log in, in place of what only players see. Waits while a remembered player's login is
 * being restored, and doesn't ask players who have excluded themselves.
 */
export function LoginNotice({
  drawing = "person",
  title = translate("LOGIN.PLAYERS_ONLY.TITLE"),
  text = translate("LOGIN.PLAYERS_ONLY.TEXT"),
  testID,
}: Props) {
  const exclusion = useExclusion();
  if (usePlayerExpected()) {
    return (
      <View style={styles.wait}>
        <Spinner />
      </View>
    );
  }
  if (exclusion) return <EmptyStateView drawing="cone" {...exclusion} testID={testID} />;
  return (
    <EmptyStateView
      drawing={drawing}
      title={title}
      text={text}
      action={{ text: translate("APP_BAR_BALANCE_BUTTON.LOGIN"), onTap: () => openLoginPage() }}
      testID={testID}
    />
  );
}

const styles = StyleSheet.create({
  wait: { flexGrow: 1, minHeight: 200, alignItems: "center", justifyContent: "center" },
});
