/*
 * Shows the key for an authenticator app in one of two forms, chosen by whether the secret is
 * empty. Without a secret, the box has room for a spinner or a refresh button; with one, the whole
 * box is a tap area that copies the key and confirms it with an alert.
 */
import { StyleSheet, View } from "react-native";
import { showAlert } from "@/core/feedback/showAlert";
import { translate } from "@/core/localization/translate";
import { copyText } from "@/core/platform/copyText";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { CustomTapArea } from "@/ui_kit/buttons/CustomTapArea";
import { SmallButton } from "@/ui_kit/buttons/SmallButton";
import { AppIcon } from "@/ui_kit/pictures/AppIcon";
import { Spinner } from "@/ui_kit/states/Spinner";
import { AppText } from "@/ui_kit/text/AppText";

const textOf = (name: string) => translate(`USER.USER_PAGE.TWO_FACTOR_AUTHENTICATION.${name}`);

export interface AuthenticatorKeyProps {
  /** Empty while the key isn't known. */
  readonly secret: string;
  readonly isLoading?: boolean;
  /**
   * Offered only while the secret is empty and nothing is loading. Without it, a failed load
   * leaves the box empty.
   */
  readonly onRefresh?: () => void;
}

/** The key that an authenticator app needs. A tap copies it. */
export function AuthenticatorKeyBox({ secret, isLoading, onRefresh }: AuthenticatorKeyProps) {
  const { inputFill: backgroundColor } = useAppTheme();
  const box = [styles.box, { backgroundColor }];
  if (!secret) {
    return (
      <View style={[box, styles.end]}>
        {isLoading && <Spinner size={24} />}
        {!isLoading && onRefresh && (
          <SmallButton text={textOf("ACTION_REFRESH")} onTap={onRefresh} />
        )}
      </View>
    );
  }
  // Copies the key without the spaces that are only for reading: GEZDGNBV is shown as "GEZD GNBV",
  // and the lookahead in inFours keeps a space from trailing.
  const copy = async () => {
    // Awaited, so that the alert doesn't appear if copying throws.
    await copyText(secret);
    showAlert(textOf("SECRET_IN_BUFFER"));
  };
  return (
    <CustomTapArea
      label={`${textOf("COPY_SECRET")}: ${secret}`}
      onTap={copy}
      hitSlop={2}
      style={box}
    >
      <AppText weight={600} style={styles.key}>
        {inFours(secret)}
      </AppText>
      <AppIcon name="copy" size={20} color="iconSecondary" />
    </CustomTapArea>
  );
}

/** Groups of four, as authenticator apps show keys, for players who type them. */
const inFours = (secret: string) => secret.replace(/.{4}(?=.)/g, "$& ");

const styles = StyleSheet.create({
  box: {
    minHeight: 40,
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    marginHorizontal: -8,
    paddingHorizontal: 8,
    paddingVertical: 4,
    borderRadius: 5,
  },
  end: { justifyContent: "flex-end" },
  key: { flex: 1 },
});
