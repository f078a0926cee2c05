/** Extracts the key for an authenticator app from the URL that is meant for a QR code. */
export const readAuthenticatorSecret = (qrCodeOrigin: string): string =>
  /[?&]secret=([a-z2-7]+)/i.exec(qrCodeOrigin)?.[1] ?? "";
