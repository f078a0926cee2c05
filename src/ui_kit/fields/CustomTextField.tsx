import { type ReactNode, type Ref, useImperativeHandle, useRef, useState } from "react";
import {
  Animated,
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextInputProps,
  View,
  type ViewStyle,
} from "react-native";
import type { InputFormatter } from "@/core/formats/amountInputFormatters";
import { toLatinDigits } from "@/core/formats/toLatinDigits";
import { useIsRightToLeft } from "@/core/platform/useIsRightToLeft";
import { type FontWeight, fontStyle } from "@/core/theme/typography";
import { useAppTheme } from "@/core/theme/useAppTheme";
import { colorFade, useFadingColor } from "../motion/useFadingColor";
import { bareInput } from "./bareInput";
import { boxTap } from "./boxTap";
import { FieldError } from "./FieldError";
import { FieldLabel } from "./FieldLabel";
import { PasswordEye } from "./PasswordEye";
import { textStart } from "./textStart";

/** Props passed on unchanged to React Native's `TextInput`. */
type Passed =
  | "autoCapitalize"
  | "autoComplete"
  | "autoCorrect"
  | "autoFocus"
  | "inputMode"
  | "maxLength"
  | "onBlur"
  | "onFocus"
  | "onPressIn"
  | "returnKeyType"
  | "submitBehavior"
  | "textContentType";

export interface CustomTextFieldProps extends Pick<TextInputProps, Passed> {
  readonly value: string;
  readonly onChanged?: (text: string) => void;
  readonly onSubmitted?: (text: string) => void;
  readonly label?: string;
  /** Text key of an explanation, opened by an icon after the label. */
  readonly infoTextKey?: string;
  /** For screen readers, if there is no visible label. */
  readonly name?: string;
  readonly hint?: string;
  readonly isEnabled?: boolean;
  /** Set by the form: the field itself doesn't validate. */
  readonly isValid?: boolean;
  readonly errorText?: string;
  readonly isPassword?: boolean;
  /** A password without the button that makes it visible. */
  readonly isSecret?: boolean;
  /** Applied to what is typed, one after the other. */
  readonly formatters?: readonly InputFormatter[];
  readonly isMultiline?: boolean;
  readonly height?: number;
  readonly weight?: FontWeight;
  readonly isCentred?: boolean;
  /** At the start of the box. */
  readonly prefix?: ReactNode;
  /** At the end of the box. */
  readonly suffix?: ReactNode;
  /** At the end, below the error line. */
  readonly below?: ReactNode;
  /** Style of the box. */
  readonly style?: StyleProp<ViewStyle>;
  readonly labelTestID?: string;
  /** The label by default. */
  readonly testID?: string;
  readonly ref?: Ref<TextInput>;
}

/** Keyboards mustn't correct an address or a password, not even while the password is visible. */
const asTyped = { autoCapitalize: "none", autoCorrect: false } as const;

/** The text input of every form. */
export function CustomTextField({
  value,
  onChanged,
  onSubmitted,
  label,
  infoTextKey,
  hint,
  name = label ?? hint,
  isEnabled = true,
  isValid = true,
  errorText,
  isPassword = false,
  isSecret = false,
  formatters = [],
  isMultiline = false,
  height = 40,
  weight = 400,
  isCentred = false,
  prefix,
  suffix,
  below,
  style,
  labelTestID = `CustomTextField_WidgetLabelText_${label}`,
  testID = `CustomTextField_TextField_${label ?? "null"}`,
  onFocus,
  onBlur,
  ref,
  ...rest
}: CustomTextFieldProps) {
  const colors = useAppTheme();
  const isRightToLeft = useIsRightToLeft();
  const input = useRef<TextInput>(null);
  useImperativeHandle(ref, () => input.current as TextInput, []);
  const [isFocused, setFocused] = useState(false);
  const [isObscured, setObscured] = useState(isPassword);
  const usualBorder = isFocused ? "inputBorder" : "inputFill";
  const borderColor = useFadingColor(colors[isValid ? usualBorder : "inputErrorBorder"]);

  const change = (typed: string) => {
    // Some keyboards type the digits of their own script, which the backend wouldn't recognise in a
    // code.
    const text = isPassword || isMultiline ? typed : toLatinDigits(typed);
    const before = { text: value, caret: value.length };
    let after = { text, caret: text.length };
    for (const format of formatters) after = format(before, after);
    onChanged?.(after.text);
  };

  return (
    <View>
      {label !== undefined && (
        <FieldLabel text={label} infoTextKey={infoTextKey} testID={labelTestID} />
      )}
      <Animated.View
        // A tap beside the text focuses the field, too.
        hitSlop={{ top: 2, bottom: 2 }}
        {...(isEnabled && boxTap(() => input.current?.focus()))}
        style={[
          styles.box,
          colorFade,
          { height, backgroundColor: colors.inputFill, borderColor },
          style,
        ]}
      >
        {prefix}
        <TextInput
          {...((isPassword || rest.inputMode === "email") && asTyped)}
          {...rest}
          ref={input}
          // Browsers don't support `submitBehavior`, only this.
          blurOnSubmit={rest.submitBehavior !== "submit"}
          testID={testID}
          aria-label={name}
          value={value}
          onChangeText={change}
          onSubmitEditing={() => onSubmitted?.(value)}
          onFocus={(event) => {
            setFocused(true);
            onFocus?.(event);
          }}
          onBlur={(event) => {
            setFocused(false);
            onBlur?.(event);
          }}
          placeholder={isFocused ? undefined : hint}
          placeholderTextColor={colors.inputHint}
          cursorColor={colors.accentText}
          selectionColor={colors.accentText}
          editable={isEnabled}
          secureTextEntry={isObscured || isSecret}
          multiline={isMultiline}
          maxFontSizeMultiplier={1.2}
          style={[
            styles.input,
            bareInput(colors.accentText),
            isCentred ? styles.centred : textStart,
            // A hint has the page's direction. Typed text has its own.
            isRightToLeft && value === "" && styles.mirrored,
            fontStyle(weight),
            { color: colors[isEnabled ? "inputText" : "inputDisabledText"] },
            isMultiline && styles.multiline,
          ]}
        />
        {isPassword && !isSecret && <PasswordEye isObscured={isObscured} onChanged={setObscured} />}
        {suffix}
      </Animated.View>
      <FieldError
        text={isValid ? undefined : errorText}
        testID={`CustomTextField_errorText_${errorText}`}
      />
      {below !== undefined && <View style={styles.below}>{below}</View>}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { flexDirection: "row", alignItems: "center", borderWidth: 1, borderRadius: 5 },
  input: {
    flex: 1,
    minWidth: 0,
    height: "100%",
    paddingHorizontal: 8,
    paddingVertical: 0,
    fontSize: 16,
    fontVariant: ["tabular-nums"],
  },
  centred: { textAlign: "center" },
  mirrored: { writingDirection: "rtl" },
  multiline: { paddingVertical: 8, textAlignVertical: "top" },
  below: { alignSelf: "flex-end" },
});
