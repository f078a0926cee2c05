const escapes: Readonly<Record<string, string>> = {
  "&": "&amp;",
  "<": "&lt;",
  ">": "&gt;",
  '"': "&quot;",
};

/** A text as it stands in a page's markup, also between quotes. */
export const escapeHtml = (text: string) =>
  text.replace(/[&<>"]/g, (letter) => escapes[letter] ?? letter);
