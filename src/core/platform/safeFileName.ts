const longestName = 100;

/** What is left of a name from outside, so that the file lies where it should and is seen there. */
export function safeFileName(name: string): string {
  const last = name.split(/[/\\]/).at(-1) ?? "";
  const safe = last
    .replace(/[^\p{L}\p{M}\p{N} ._()-]+/gu, "_")
    .replace(/^[. ]+/, "")
    .slice(-longestName);
  return safe || "file";
}
