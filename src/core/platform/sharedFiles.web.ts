import { safeFileName } from "./safeFileName";

/** A browser saves the file. */
export async function shareFile(name: string, base64: string): Promise<void> {
  const bytes = Uint8Array.from(atob(base64), (letter) => letter.charCodeAt(0));
  const link = document.createElement("a");
  link.href = URL.createObjectURL(new Blob([bytes]));
  link.download = safeFileName(name);
  link.click();
  URL.revokeObjectURL(link.href);
}

/** What a browser has saved is the player's own. */
export const deleteSharedFiles = () => undefined;
