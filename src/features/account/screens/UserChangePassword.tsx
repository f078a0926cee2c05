/*
 * Collects the current password and a new one typed twice, and hands them to
 * ChangePasswordController. Mistakes are shown only after the player submits, and they disappear
 * as soon as either of the new password fields is edited. The list of rules is different: it
 * follows the typing all the time. The controller supplies the rules, the first check and the
 * sending state.
 */
import { useRef, useState } from "react";
import { Keyboard, StyleSheet, type TextInput, View } from "react-native";
import { translate } from "@/core/localization/translate";
import { useController } from "@/core/state/useController";
import { PlayersOnly } from "@/features/auth/components/PlayersOnly";
import { FormPage } from "@/page_frame/FormPage";
import { CustomButton } from "@/ui_kit/buttons/CustomButton";
import { CustomTextField } from "@/ui_kit/fields/CustomTextField";
import { PasswordRuleRow } from "@/ui_kit/fields/PasswordRuleRow";
import { PageFooter } from "@/ui_kit/frames/PageFooter";
import { ChangePasswordController } from "../security/ChangePasswordController";

const textOf = (name: string) => translate(`USER.USER_PAGE.CHANGE_PASSWORD.${name}`);

/**
 * Spread first into each field, so later props can override it, as the last field does with its
 * "done" key. The "submit" behaviour keeps the keyboard open while the focus moves to the next
 * field.
 */
const common = {
  isPassword: true,
  maxLength: 50,
  returnKeyType: "next",
  submitBehavior: "submit",
} as const;

export function UserChangePassword() {
  const controller = useController(ChangePasswordController);
  const isSending = useController(ChangePasswordController, (it) => it.isSending);
  const [current, setCurrent] = useState("");
  const [next, setNext] = useState("");
  const [repeated, setRepeated] = useState("");
  // True from a submit until the next edit of the new or repeated password.
  const [isJudged, setJudged] = useState(false);
  const nextInput = useRef<TextInput>(null);
  const repeatedInput = useRef<TextInput>(null);
  // Computed at each render, so submit needn't wait for the new isJudged to take effect.
  const error = controller.findError(next);
  const isRepeated = next === repeated;

  // Wraps a setter so that editing also withdraws the judgement. The current password uses its
  // plain setter, because neither check depends on it.
  const change = (set: (text: string) => void) => (text: string) => {
    set(text);
    setJudged(false);
  };
  // The rules come before the repetition, so a password that fails both sends the focus to the new
  // password field. The focus always lands on the field that has to change.
  const submit = () => {
    setJudged(true);
    if (error) return nextInput.current?.focus();
    if (!isRepeated) return repeatedInput.current?.focus();
    Keyboard.dismiss();
    controller.change({ current, next });
  };
  // With "abcd" repeated as "abce", the button works at first. Submitting judges the fields and
  // disables it, and editing either one enables it again.
  const footer = (
    <PageFooter>
      <CustomButton
        testID="UserChangePassword_CustomButton_CHANGE_PASSWORD.BUTTON"
        style="secondary"
        text={textOf("BUTTON")}
        isEnabled={current !== "" && next !== "" && !(isJudged && (error || !isRepeated))}
        isLoading={isSending}
        onTap={submit}
      />
    </PageFooter>
  );
  return (
    <FormPage title={textOf("TITLE")} actions={footer}>
      <PlayersOnly>
        <View style={styles.fields}>
          <CustomTextField
            {...common}
            label={textOf("CURRENT_PASSWORD")}
            autoComplete="current-password"
            value={current}
            onChanged={setCurrent}
            onSubmitted={() => nextInput.current?.focus()}
          />
          <View>
            <CustomTextField
              {...common}
              ref={nextInput}
              label={textOf("NEW_PASSWORD")}
              autoComplete="new-password"
              value={next}
              onChanged={change(setNext)}
              onSubmitted={() => repeatedInput.current?.focus()}
              isValid={!(isJudged && error)}
              errorText={isJudged && error ? translate(error.key, error.args) : undefined}
            />
            <View style={styles.rules}>
              {controller.rules.map(({ demand, check }) => {
                // A rule without a demand has no text to show, so it gets no row.
                if (!demand) return null;
                // The text is also the React key, so two rules must not read the same.
                const rule = translate(demand.key, demand.args);
                // check returns an error when the password fails the rule, so a rule is met when
                // it returns nothing.
                return <PasswordRuleRow key={rule} rule={rule} isMet={!check(next, undefined)} />;
              })}
            </View>
          </View>
          <CustomTextField
            {...common}
            ref={repeatedInput}
            label={textOf("CONFIRM_NEW_PASSWORD")}
            autoComplete="new-password"
            returnKeyType="done"
            value={repeated}
            onChanged={change(setRepeated)}
            onSubmitted={submit}
            isValid={!isJudged || isRepeated}
            errorText={
              isJudged && !isRepeated
                ? translate("REGISTRATION.PASSWORD_ERRORS.DO_NOT_MATCH")
                : undefined
            }
          />
        </View>
      </PlayersOnly>
    </FormPage>
  );
}

const styles = StyleSheet.create({ fields: { gap: 16 }, rules: { paddingTop: 6 } });
