/** A value as a script writes it. Whatever it holds, it can't end the script that it stands in. */
export const toScriptLiteral = (value: unknown): string =>
  JSON.stringify(value ?? null).replaceAll("<", "\\u003c");
