/** Whether this opens a page, and not an app, a script or a call. */
export const isWebAddress = (address: string): boolean =>
  URL.canParse(address) && ["https:", "http:"].includes(new URL(address).protocol);
