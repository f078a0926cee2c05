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

/** Downloads belong to the player. */
export const deleteSharedFiles = () => undefined;
