/*
 * Lays out four numbered steps, the authenticator key and a closing text. The first step links to
 * the store of the platform that the app runs on, and the link opens outside the app. The
 * component's props are those of `AuthenticatorKeyBox` and go there unchanged.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { openExternalUrl } from "@/core/platform/openExternalUrl";
import { runningPlatform } from "@/core/platform/runningPlatform";
import { AppText } from "@/ui_kit/text/AppText";
import { InlineLink } from "@/ui_kit/text/InlineLink";
import { AuthenticatorKeyBox, type AuthenticatorKeyProps } from "./AuthenticatorKeyBox";

/**
 * Takes the last part of a translation key: "INSTRUCTION_PART_TWO" is looked up as
 * "USER.USER_PAGE.TWO_FACTOR_AUTHENTICATION.INSTRUCTION_PART_TWO".
 */
const textOf = (name: string) => translate(`USER.USER_PAGE.TWO_FACTOR_AUTHENTICATION.${name}`);

/**
 * The keys have to match the values of `runningPlatform`, which picks the entry. `name` isn't the
 * visible text but the end of a translation key for `textOf`.
 */
const stores = {
  android: {
    name: "MARKET_NAME_ANDROID",
    url: "https://play.google.com/store/apps/details?id=com.google.android.apps.authenticator2",
  },
  ios: { name: "MARKET_NAME_IOS", url: "https://apps.apple.com/app/id388497605" },
};

/** The steps to add the account to an authenticator app, and the key for it. */
export function TwoFactorAuthenticatorLinks(key: AuthenticatorKeyProps) {
  const store = stores[runningPlatform];
  return (
    <View style={styles.column}>
      <Step number={1}>
        {textOf("INSTRUCTION_PART_ONE")}{" "}
        <InlineLink weight={600} onPress={() => openExternalUrl(store.url)}>
          {textOf(store.name)}
        </InlineLink>
        .
      </Step>
      <Step number={2}>{textOf("INSTRUCTION_PART_TWO")}</Step>
      <Step number={3}>{textOf("INSTRUCTION_PART_THREE")}</Step>
      <Step number={4}>{textOf("INSTRUCTION_PART_FOUR")}</Step>
      <AuthenticatorKeyBox {...key} />
      <AppText color="textSecondary">{textOf("INSTRUCTION_PART_FIVE")}</AppText>
    </View>
  );
}

/**
 * The number has a column of its own with a minimum width, so the texts of all steps begin at the
 * same place and their wrapped lines don't run below the number.
 */
const Step = ({ number, children }: { readonly number: number; readonly children: ReactNode }) => (
  <View style={styles.step}>
    <AppText weight={600} color="textSecondary" style={styles.number}>
      {number}
    </AppText>
    <AppText style={styles.text}>{children}</AppText>
  </View>
);

const styles = StyleSheet.create({
  column: { gap: 8 },
  step: { flexDirection: "row", gap: 8 },
  number: { minWidth: 20 },
  text: { flex: 1 },
});
