import type { Command } from "@/core/backend/protocol";
import type { PlayerSession } from "./PlayerSession";

/** Answers that only tell how a login, or the load of what belongs to it, went. */
const names = [
  "LOGIN",
  "LOGIN_AFTER_RESTORE",
  "UNIQUE_ACCOUNT_LOGIN",
  "RESTORE_LOGIN",
  "CHECK_LOGIN",
  "RESTORE_TEMPORARY_SESSION",
  "APPLY_TWO_FACTOR_AUTHENTICATION_CODE",
  "SEND_VERIFICATION_CODE_WITH_USERNAME",
  "LOGOUT",
  "GET_JWE_INFO",
  "GETUSERINFO",
  "CHECK_CLIENT_RESTRICTION",
  "SUBSCRIBE_USER_NOTIFICATIONS",
  "GET_RATES",
  "GET_CLIENT_INFO",
  "GET_CHILDREN_BALANCES",
  "GET_USER_REMAINING_SESSION_DURATION",
  "GET_CHILD_REGIONS",
];

/** A number may stand behind the name. */
export const isSessionRequest = (rid: string) => names.includes(rid.replace(/_\d+$/, ""));

/** What a login may need beside name and password. */
export interface LoginExtras {
  /** What the name is: 1 a username, 2 an e-mail address, 3 a phone number. */
  readonly loginType?: number;
  readonly locationToken?: string;
  readonly confirmationCode?: string;
  readonly encryptedToken?: string;
  readonly mappingVerificationCode?: string;
  /** What the national eID gave the player for this login. */
  readonly mitIdCode?: string;
  /** The player comes from the national eID, and needn't go there once more. */
  readonly isProven?: boolean;
}

export const buildLoginRequest = (
  username: string,
  password: string,
  extras: LoginExtras = {},
  rid = "LOGIN",
): Command => ({
  command: "login",
  params: {
    username,
    password,
    login_type: extras.loginType,
    location_token: extras.locationToken,
    confirmation_code: extras.confirmationCode,
    encrypted_token: extras.encryptedToken,
    mapping_verification_code: extras.mappingVerificationCode,
    mitid_code: extras.mitIdCode,
  },
  rid,
});

/** Tells a fresh connection who the player is. */
export const buildRestoreLoginRequest = (
  { authToken, userId }: PlayerSession,
  rid = "RESTORE_LOGIN",
): Command => ({
  command: "restore_login",
  params: { auth_token: authToken, user_id: userId },
  rid,
});

/** The same for a login that still waits for its second factor. */
export const buildRestoreTemporarySessionRequest = (session: PlayerSession): Command =>
  buildRestoreLoginRequest(session, "RESTORE_TEMPORARY_SESSION");

export const buildLogoutRequest = (): Command => ({ command: "logout", params: {}, rid: "LOGOUT" });

/** Has a code sent to the phone that belongs to the account. */
export const buildSendCodeWithUsernameRequest = (username: string): Command => ({
  command: "send_verification_code_with_username",
  params: { action_type: 4, channel_type: 2, login: username },
  rid: "SEND_VERIFICATION_CODE_WITH_USERNAME",
});

export const buildJweInfoRequest = (): Command => ({
  command: "get_jwe_info",
  params: { token_type: "JWT", alg: "HS256" },
  rid: "GET_JWE_INFO",
});

export const buildGetUserProfileRequest = (subscribe = true, rid = "GETUSERINFO"): Command => ({
  command: "get",
  params: { source: "user", what: { profile: [] }, subscribe },
  rid,
});

export const buildSubscribeUserNotificationsRequest = (): Command => ({
  command: "get",
  params: { source: "notifications", what: { user: [] }, subscribe: true },
  rid: "SUBSCRIBE_USER_NOTIFICATIONS",
});

export const buildGetRatesRequest = (currencies: readonly string[]): Command => ({
  command: "get_rates",
  params: { currency_name_list: currencies },
  rid: "GET_RATES",
});

export const buildGetChildrenBalancesRequest = (): Command => ({
  command: "get_children_balances",
  params: {},
  rid: "GET_CHILDREN_BALANCES",
});

export const buildGetRemainingSessionDurationRequest = (): Command => ({
  command: "get_remaining_session_duration",
  params: {},
  rid: "GET_USER_REMAINING_SESSION_DURATION",
});

export const buildStorePushTokenRequest = (token: string): Command => ({
  command: "store_fcm_token",
  // What the backend wants to hear from every phone.
  params: { fcm_token: token, source: "android", app_type: "reze" },
  rid: "STORE_FCM_TOKEN",
});
