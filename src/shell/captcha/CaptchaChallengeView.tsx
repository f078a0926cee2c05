import { StyleSheet, View } from "react-native";
import { SafeAreaProvider, SafeAreaView } from "react-native-safe-area-context";
import type { CaptchaChallengeHost } from "@/core/backend/captcha/CaptchaChallengeHost";
import type { CaptchaChallengeRequest } from "@/core/backend/captcha/CaptchaChallengeRequest";
import { translate } from "@/core/localization/translate";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { CaptchaPageFrame } from "./CaptchaPageFrame";

interface Props {
  readonly request: CaptchaChallengeRequest;
  readonly host: CaptchaChallengeHost;
}

/** One challenge over the darkened app: a card to solve, or a page that works unseen. */
export function CaptchaChallengeView({ request, host }: Props) {
  const colors = useAppTheme();
  const page = <CaptchaPageFrame request={request} host={host} />;
  const layer = [StyleSheet.absoluteFill, { backgroundColor: colors.modalBarrier }];
  if (request.version === 3) return <View style={layer}>{page}</View>;

  return (
    <View accessibilityViewIsModal style={layer}>
      <SafeAreaProvider>
        <SafeAreaView style={styles.filling}>
          <View style={styles.filling}>
            <View style={[styles.card, { backgroundColor: colors.onImage }]}>{page}</View>
            <CustomTapArea
              label={translate("CAPTCHA.CLOSE")}
              onTap={() => host.cancel("user_cancelled_v2_challenge")}
              style={styles.close}
            >
              <AppIcon name="close" color="onDarkIcon" />
            </CustomTapArea>
          </View>
        </SafeAreaView>
      </SafeAreaProvider>
    </View>
  );
}

const styles = StyleSheet.create({
  filling: { flex: 1 },
  card: {
    flex: 1,
    marginTop: 48,
    marginHorizontal: 12,
    marginBottom: 12,
    borderRadius: 12,
    overflow: "hidden",
  },
  close: { position: "absolute", top: 4, end: 8, padding: 8 },
});
