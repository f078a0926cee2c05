/** One line of a message: a name with its value, or with the number of values below it. */
export interface JsonLine {
  /** Unique within the message. */
  readonly path: string;
  readonly depth: number;
  readonly name: string;
  readonly text: string;
  /** `undefined` if nothing lies below it. */
  readonly isOpen?: boolean;
}

/** Objects and lists with more values start folded. */
const maxOpen = 5;

/** The visible lines. `touched` holds the paths that were folded or unfolded by hand. */
export function jsonLines(value: unknown, touched: ReadonlySet<string>): readonly JsonLine[] {
  const lines: JsonLine[] = [];
  const add = (inner: unknown, name: string, path: string, depth: number) => {
    const entries = entriesOf(inner);
    if (!entries?.length) {
      const text = entries ? JSON.stringify(inner) : String(inner);
      return void lines.push({ path, depth, name, text });
    }
    const isOpen = touched.has(path) !== entries.length <= maxOpen;
    lines.push({ path, depth, name, text: `${entries.length}`, isOpen });
    if (isOpen) for (const [key, item] of entries) add(item, key, `${path}/${key}`, depth + 1);
  };
  for (const [key, item] of entriesOf(value) ?? []) add(item, key, key, 0);
  return lines;
}

const entriesOf = (value: unknown) =>
  typeof value === "object" && value !== null ? Object.entries(value) : undefined;
