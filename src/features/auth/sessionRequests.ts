import type { Command } from "@/core/backend/protocol";
import type { PlayerSession } from "./PlayerSession";

/** Requests that log in, or load a login's data. */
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

/** The `rid` may end in a running number, such as "UNIQUE_ACCOUNT_LOGIN_2". */
export const isSessionRequest = (rid: string) => names.includes(rid.replace(/_\d+$/, ""));

/** Optional parameters of a login. */
export interface LoginExtras {
  /** The type of `username`: 1 a username, 2 an e-mail address, 3 a phone number. */
  readonly loginType?: number;
  readonly locationToken?: string;
  readonly confirmationCode?: string;
  readonly encryptedToken?: string;
  readonly mappingVerificationCode?: string;
  /** The code that the national eID issued for this login. */
  readonly mitIdCode?: string;
  /** The player has already been to the national eID. */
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

/** Restores the login on a new connection. */
export const buildRestoreLoginRequest = (
  { authToken, userId }: PlayerSession,
  rid = "RESTORE_LOGIN",
): Command => ({
  command: "restore_login",
  params: { auth_token: authToken, user_id: userId },
  rid,
});

/** Restores a login that still waits for its second factor. */
export const buildRestoreTemporarySessionRequest = (session: PlayerSession): Command =>
  buildRestoreLoginRequest(session, "RESTORE_TEMPORARY_SESSION");

export const buildLogoutRequest = (): Command => ({ command: "logout", params: {}, rid: "LOGOUT" });

/** Sends a code by SMS to the phone that belongs to the account. */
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
  // The backend expects these values from every phone, iPhones included.
  params: { fcm_token: token, source: "android", app_type: "reze" },
  rid: "STORE_FCM_TOKEN",
});
