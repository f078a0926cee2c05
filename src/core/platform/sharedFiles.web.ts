import { safeFileName } from "./safeFileName";

/** In a browser, downloads the file. */
export async function shareFile(name: string, base64: string): Promise<void> {
  const bytes = Uint8Array.from(atob(base64), (letter) => letter.charCodeAt(0));
  const link = document.createElement("a");
  link.href = URL.createObjectURL(new Blob([bytes]));
  link.download = safeFileName(name);
  link.click();
  URL.revokeObjectURL(link.href);
}

/** Browsers save downloads to the player's own folder, where the app can't delete them. */
export const deleteSharedFiles = () => undefined;
