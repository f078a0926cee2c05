import { useEffect, useEffectEvent, useRef, useState } from "react";
import { Keyboard, type TextInput } from "react-native";
import { logAnalyticsEvent } from "@/core/analytics/logAnalyticsEvent";
import { logMetaAppEvent } from "@/core/analytics/logMetaAppEvent";
import { useController } from "@/core/state/useController";
import { debounceByKey } from "@/core/time/debounceByKey";
import type { Credentials } from "../SavedLogin";
import { thenUnlessDisposed } from "../thenUnlessDisposed";
import { UserSessionController } from "../UserSessionController";

const fields = ["login", "password"] as const;

type LoginField = (typeof fields)[number];

/** Suffix of the forms' analytics events: that of the login page has none. */
type LoginEventSuffix = "" | "_menu";

/** Longest values that the registration accepts. */
const longest = { login: 85, password: 50 };

/** The logic that all login forms share: keeps the texts, marks empty fields and logs the player in. */
export function useLoginForm(suffix: LoginEventSuffix, inDrawer: boolean) {
  const session = useController(UserSessionController);
  const [shown, setShown] = useState({ login: "", password: "" });
  // Keyboards add a space after an address that they suggest.
  const typed = { ...shown, login: shown.login.trim() };
  const [missing, setMissing] = useState<readonly LoginField[]>([]);
  /**
   * The field may still contain the saved password, or a part of it: so there's no button to make it
   * visible.
   */
  const [isPasswordSaved, setPasswordSaved] = useState(false);
  const inputs = { login: useRef<TextInput>(null), password: useRef<TextInput>(null) };

  const setText = (field: LoginField, text: string) => {
    setShown((now) => ({ ...now, [field]: text }));
    setMissing((now) => now.filter((one) => one !== field));
  };
  const type = (field: LoginField, text: string) => {
    // Somebody else than the remembered player may be typing.
    session.expectNewcomer();
    setText(field, text);
  };

  return {
    ...typed,
    isComplete: fields.every((field) => typed[field] !== ""),
    setText,
    /** Like `setText`, but also tells the session that somebody is about to log in. */
    type,
    isPasswordSaved,
    fillInPassword(password: string) {
      setText("password", password);
      setPasswordSaved(true);
    },
    /** The props of the field's text input. */
    bind: (field: LoginField) => ({
      ref: inputs[field],
      value: shown[field],
      maxLength: longest[field],
      isValid: !missing.includes(field),
      onChanged(text: string) {
        logTyping(`login_${field === "login" ? "email" : field}_form_input${suffix}`);
        type(field, text);
        if (field === "password" && text === "") setPasswordSaved(false);
      },
    }),
    focus: (field: LoginField) => inputs[field].current?.focus(),
    /** `username` is the typed login, unless the form knows how the account stores it. */
    submit(username = typed.login, loginType?: number) {
      logAnalyticsEvent(`login_button_form_click${suffix}`);
      if (inDrawer) logMetaAppEvent("Login_Left");
      const empty = fields.filter((field) => typed[field] === "");
      setMissing(empty);
      if (empty[0]) return inputs[empty[0]].current?.focus();
      if (isLoginUnderWay(session)) return;
      Keyboard.dismiss();
      session.loginWithCredentials(username, typed.password, { loginType });
    },
  };
}

/** A running logout doesn't count: the next login cancels it. */
export const isLoginUnderWay = ({ isLoading, isLoggingOut }: UserSessionController) =>
  isLoading && !isLoggingOut;

export type LoginFormState = ReturnType<typeof useLoginForm>;

/** Fills in the login that the phone remembers, unless the player has begun to type. */
export function useSavedCredentials(form: LoginFormState, fillIn: (saved: Credentials) => void) {
  const session = useController(UserSessionController);
  const isLoading = useController(UserSessionController, ({ isLoading }) => isLoading);
  const take = useEffectEvent((saved: Credentials | undefined) => {
    if (saved && !form.login && !form.password) fillIn(saved);
  });
  useEffect(
    () => (isLoading ? undefined : thenUnlessDisposed(session.readStayLoggedInCredentials(), take)),
    [session, isLoading],
  );
}

/** Debounced: one event for many keys. */
const logTyping = (name: string) => debounceByKey(name, 5000, () => logAnalyticsEvent(name));
