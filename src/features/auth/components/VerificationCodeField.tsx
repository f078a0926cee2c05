import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { CustomTextField } from "@/ui_kit/fields/CustomTextField";
import { AppText } from "@/ui_kit/text/AppText";

interface Props {
  readonly title: string;
  /** Below the title: where the code is to be found. */
  readonly text?: string;
  readonly hint?: string;
  readonly value: string;
  readonly onChanged: (text: string) => void;
  readonly onVerify: (code: string) => void;
  /** "Verify" by default. */
  readonly buttonText?: string;
  readonly isLoading?: boolean;
  /** Set it to false for codes with letters. */
  readonly isNumeric?: boolean;
  /** Between the field and the button, such as a link for another code. */
  readonly children?: ReactNode;
}

/** Asks for a code that was sent by e-mail or SMS. */
export function VerificationCodeField(props: Props) {
  const { title, text, hint, value, onChanged, onVerify, isLoading } = props;
  const { isNumeric = true, children } = props;
  const { buttonText = translate("USER.USER_PAGE.TWO_FACTOR_AUTHENTICATION.ACTION_VERIFY") } =
    props;
  // E-mails show the code in groups, so it may be pasted with spaces.
  const code = value.replace(/\s/g, "");
  const verify = () => {
    if (code && !isLoading) onVerify(code);
  };
  return (
    <View style={styles.column}>
      <View style={styles.title}>
        <AppText size="title" weight={600}>
          {title}
        </AppText>
        {text !== undefined && <AppText color="textSecondary">{text}</AppText>}
      </View>
      <CustomTextField
        name={title}
        hint={hint}
        value={value}
        onChanged={onChanged}
        onSubmitted={verify}
        maxLength={50}
        isCentred
        weight={600}
        autoFocus
        inputMode={isNumeric ? "numeric" : "text"}
        autoComplete="one-time-code"
        autoCapitalize="none"
        autoCorrect={false}
        returnKeyType="done"
      />
      {children}
      <CustomButton
        style="secondary"
        text={buttonText}
        isEnabled={code !== ""}
        isLoading={isLoading}
        onTap={verify}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  column: { gap: 16 },
  title: { gap: 4, paddingHorizontal: 8 },
});
