const escapes: Readonly<Record<string, string>> = {
  "&": "&amp;",
  "<": "&lt;",
  ">": "&gt;",
  '"': "&quot;",
};

/** Also safe within quoted attributes. */
export const escapeHtml = (text: string) =>
  text.replace(/[&<>"]/g, (letter) => escapes[letter] ?? letter);
