/** The key for the player's authenticator app, from the address that a QR code would hold. */
export const readAuthenticatorSecret = (qrCodeOrigin: string): string =>
  /[?&]secret=([a-z2-7]+)/i.exec(qrCodeOrigin)?.[1] ?? "";
