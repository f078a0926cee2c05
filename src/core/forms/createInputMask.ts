/** Formats a text while the player types. */
export type InputMask = (text: string) => string;

/**
 * Makes a mask from a pattern such as "##.##.####". Each placeholder takes a character that matches its
 * expression; all else is inserted as it is. Returns `undefined` for a pattern without placeholders.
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
      // Fixed characters are only added before the next typed one. At the end, they'd come back each
      // time the player deletes them.
      if (next === undefined) break;
      typed = typed.slice(typed.indexOf(next) + next.length);
      masked += fixed + next;
      fixed = "";
    }
    return masked;
  };
}
