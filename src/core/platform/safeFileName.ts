const longestName = 100;

/** Makes a safe file name of one from outside: without folders, and not hidden. */
export function safeFileName(name: string): string {
  const last = name.split(/[/\\]/).at(-1) ?? "";
  const safe = last
    .replace(/[^\p{L}\p{M}\p{N} ._()-]+/gu, "_")
    .replace(/^[. ]+/, "")
    .slice(-longestName);
  return safe || "file";
}
