const knownCaptchaActions = new Set([
  "apply_promo_codes",
  "apply_scratch_card",
  "do_dud",
  "forgot_password",
  "get_max_dud",
  "login",
  "register",
  "register_user",
  "reset_password",
  "reset_password_via_sms",
  "reset_user_password",
  "send_sms",
  "send_sms_to_phone_number",
  "send_sms_with_username",
  "send_username_by_sms",
  "send_verification_code",
  "send_verification_code_with_username",
  "validate_session",
]);

/** Names of actions that need a CAPTCHA, for a log line. Unknown ones are redacted. */
export const describeActionsForLog = (actions: readonly string[]) =>
  actions.map((action) =>
    knownCaptchaActions.has(action) ? action : `<unknown-action length=${action.length}>`,
  );
