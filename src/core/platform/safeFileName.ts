const longestName = 100;

/** Makes an untrusted file name safe: without folders, and not hidden. */
export function safeFileName(name: string): string {
  const last = name.split(/[/\\]/).at(-1) ?? "";
  const safe = last
    .replace(/[^\p{L}\p{M}\p{N} ._()-]+/gu, "_")
    .replace(/^[. ]+/, "")
    .slice(-longestName);
  return safe || "file";
}
