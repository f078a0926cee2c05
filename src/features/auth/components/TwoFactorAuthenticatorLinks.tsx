import { StyleSheet, View } from "react-native";
import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import { copyText } from "@/core/platform/copyText";
import { openExternalUrl } from "@/core/platform/openExternalUrl";
import { runningPlatform } from "@/core/platform/runningPlatform";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { AppText } from "@/ui_kit/text/AppText";

const text = (name: string) => translate(`USER.USER_PAGE.TWO_FACTOR_AUTHENTICATION.${name}`);

const stores = {
  android: {
    name: "MARKET_NAME_ANDROID",
    url: "https://play.google.com/store/apps/details?id=com.google.android.apps.authenticator2",
  },
  ios: { name: "MARKET_NAME_IOS", url: "https://apps.apple.com/app/id388497605" },
};

interface Props {
  readonly secret: string;
}

/** How the player makes an authenticator app know the account. */
export function TwoFactorAuthenticatorLinks({ secret }: Props) {
  const { inputFill } = useAppTheme();
  const store = stores[runningPlatform];
  const copy = async () => {
    await copyText(secret);
    showAlert(text("SECRET_IN_BUFFER"));
  };
  return (
    <View style={styles.column}>
      <AppText>
        {text("INSTRUCTION_PART_ONE")}{" "}
        <AppText
          weight={600}
          role="link"
          color="accentLink"
          onPress={() => openExternalUrl(store.url)}
        >
          {text(store.name)}
        </AppText>
        .
      </AppText>
      <AppText>{text("INSTRUCTION_PART_TWO")}</AppText>
      <AppText>{text("INSTRUCTION_PART_THREE")}</AppText>
      <AppText>{text("INSTRUCTION_PART_FOUR")}</AppText>
      <CustomTapArea
        label={`${text("COPY_SECRET")}: ${secret}`}
        onTap={copy}
        hitSlop={2}
        style={[styles.secret, { backgroundColor: inputFill }]}
      >
        <AppText weight={600} style={styles.key}>
          {secret}
        </AppText>
        <AppIcon name="copy" size={20} color="iconSecondary" />
      </CustomTapArea>
      <AppText>{text("INSTRUCTION_PART_FIVE")}</AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { gap: 8 },
  secret: {
    minHeight: 40,
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    marginHorizontal: -8,
    padding: 8,
    borderRadius: 5,
  },
  key: { flex: 1 },
});
