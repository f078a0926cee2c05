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

/** What the statistics call the forms: that of the login page, and all others. */
type LoginEventSuffix = "" | "_menu";

/** The registration takes no longer ones. */
const longest = { login: 85, password: 50 };

/** What all login forms do: they keep what is typed, find what is missing and log the player in. */
export function useLoginForm(suffix: LoginEventSuffix, inDrawer: boolean) {
  const session = useController(UserSessionController);
  const [shown, setShown] = useState({ login: "", password: "" });
  // Keyboards put a blank behind an address that they suggest.
  const typed = { ...shown, login: shown.login.trim() };
  const [missing, setMissing] = useState<readonly LoginField[]>([]);
  /** Whether a part of the password may still be the one that the phone remembers. */
  const [isPasswordSaved, setPasswordSaved] = useState(false);
  const inputs = { login: useRef<TextInput>(null), password: useRef<TextInput>(null) };

  const setText = (field: LoginField, text: string) => {
    setShown((now) => ({ ...now, [field]: text }));
    setMissing((now) => now.filter((one) => one !== field));
  };
  const type = (field: LoginField, text: string) => {
    // It may be somebody else than the player whom the phone remembers.
    session.expectNewcomer();
    setText(field, text);
  };

  return {
    ...typed,
    isComplete: fields.every((field) => typed[field] !== ""),
    setText,
    /** The same by the player's own hand. */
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
    /** As typed, unless the form knows the name under which the account is kept. */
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

/** Nobody has to wait for the end of the last login: the next one leaves it behind. */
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

/** One event for many keys. */
const logTyping = (name: string) => debounceByKey(name, 5000, () => logAnalyticsEvent(name));
