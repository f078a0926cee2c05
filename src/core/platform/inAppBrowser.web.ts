// The app is in a browser itself. Other pages get a tab there.

export const openInAppBrowser = undefined;

export async function closeInAppBrowser(): Promise<void> {}
