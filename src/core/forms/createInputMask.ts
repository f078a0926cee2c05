/** Brings a text into its form while the player types. */
export type InputMask = (text: string) => string;

/**
 * A pattern such as "##.##.####", whose placeholders take what their expression matches; all else
 * stands as it is. Nothing comes of a pattern without placeholders.
 */
export function createInputMask(
  pattern: string,
  placeholders: Readonly<Record<string, RegExp>>,
): InputMask | undefined {
  const slots = [...pattern].map((sign) => ({ sign, takes: placeholders[sign] }));
  if (!slots.some(({ takes }) => takes)) return undefined;
  return (text) => {
    let typed = text;
    let masked = "";
    let fixed = "";
    for (const { sign, takes } of slots) {
      if (!takes) {
        fixed += sign;
        continue;
      }
      if (typed.startsWith(fixed)) typed = typed.slice(fixed.length);
      const next = [...typed].find((sign) => takes.test(sign));
      // What follows the last letter waits for the next one, or nobody could delete it.
      if (next === undefined) break;
      typed = typed.slice(typed.indexOf(next) + next.length);
      masked += fixed + next;
      fixed = "";
    }
    return masked;
  };
}
