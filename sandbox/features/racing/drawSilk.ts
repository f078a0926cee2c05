const colors = [
  ["#2B5FB8", "#F1C84B"],
  ["#7A4BB0", "#F0A03C"],
  ["#B0303A", "#F4F1E4"],
  ["#5FB3D9", "#1D4E6B"],
  ["#3E8E62", "#F1C84B"],
  ["#E8643C", "#27323F"],
  ["#F1C84B", "#20252D"],
  ["#9DB3D9", "#B0303A"],
] as const;

const patterns = [
  "M12 10l3 4-3 4-3-4z",
  "M8 10l8 9v3h-1L8 13z",
  "M10.5 9h3v13h-3z",
  "M8 13h8v3H8z",
  "M12 12a2.5 2.5 0 1 1 0 5 2.5 2.5 0 0 1 0-5z",
];

/** A jockey's cap and jacket. Numbers that follow each other, as in a race, never have the same ones. */
export function drawSilk(number: number): string {
  const [ground, part] = colors[number % colors.length]!;
  const cap = `<path fill="${part}" d="M8 6a4 4 0 0 1 8 0v1H8z"/>`;
  const jacket = `<path fill="${ground}" d="M8 9h8l5 3-2 5-3-1v6H8v-6l-3 1-2-5z"/>`;
  const pattern = `<path fill="${part}" d="${patterns[number % patterns.length]}"/>`;
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 24 24">${cap}${jacket}${pattern}</svg>`;
}
