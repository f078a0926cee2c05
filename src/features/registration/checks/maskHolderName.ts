/** Masks a name so that its owner still recognises it: "Ana M***a S***a". */
export function maskHolderName(name: string): string {
  const [first = "", ...others] = name.trim().split(/\s+/);
  return others.length === 0 ? name : [first, ...others.map(maskNameWord)].join(" ");
}

function maskNameWord(word: string): string {
  const letters = [...word];
  if (letters.length <= 2) return word;
  const shown = letters.length <= 6 ? 1 : 2;
  const masked = letters.map((letter, index) =>
    index < shown || index >= letters.length - shown ? letter : "*",
  );
  return masked.join("");
}
