/** Escapes a value for inline JavaScript: it can't contain "</script>". */
export const toScriptLiteral = (value: unknown): string =>
  JSON.stringify(value ?? null).replaceAll("<", "\\u003c");
