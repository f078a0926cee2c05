type Kind = "whole" | "fraction" | "text" | "color";

const types = {
  backboard: 23,
  artboard: 1,
  group: 2,
  shape: 3,
  path: 16,
  point: 6,
  fill: 20,
  stroke: 24,
  trim: 47,
  color: 18,
  curve: 28,
  animation: 31,
  movingObject: 25,
  movingProperty: 26,
  keyframe: 30,
  stateMachine: 53,
  layer: 57,
  animationState: 61,
  anyState: 62,
  entryState: 63,
  exitState: 64,
  transition: 65,
};

/** The number of each property, and how its value is written. */
export const properties = {
  name: [4, "text"],
  parent: [5, "whole"],
  width: [7, "fraction"],
  height: [8, "fraction"],
  x: [13, "fraction"],
  y: [14, "fraction"],
  rotation: [15, "fraction"],
  scaleY: [17, "fraction"],
  opacity: [18, "fraction"],
  pointX: [24, "fraction"],
  pointY: [25, "fraction"],
  isClosed: [32, "whole"],
  color: [37, "color"],
  thickness: [47, "fraction"],
  cap: [48, "whole"],
  join: [49, "whole"],
  isStrokeScaled: [50, "whole"],
  object: [51, "whole"],
  property: [53, "whole"],
  title: [55, "text"],
  framesPerSecond: [56, "whole"],
  length: [57, "whole"],
  curveX1: [63, "fraction"],
  curveY1: [64, "fraction"],
  curveX2: [65, "fraction"],
  curveY2: [66, "fraction"],
  frame: [67, "whole"],
  interpolation: [68, "whole"],
  curve: [69, "whole"],
  value: [70, "fraction"],
  inAngle: [84, "fraction"],
  inLength: [85, "fraction"],
  outAngle: [86, "fraction"],
  outLength: [87, "fraction"],
  trimEnd: [115, "fraction"],
  trimMode: [117, "whole"],
  animation: [149, "whole"],
  state: [151, "whole"],
} as const satisfies Record<string, readonly [key: number, kind: Kind]>;

export type Property = keyof typeof properties;

type Values = Partial<Record<Property, number | string>>;

/** An animation in Rive's format: a list of objects with their properties. */
export class RiveFile {
  // The format's version is 7.0. An id and a list of newer properties would follow.
  private readonly parts: Uint8Array[] = [Buffer.from("RIVE"), Uint8Array.of(7, 0, 0, 0)];
  private count = 0;

  constructor() {
    this.write("backboard", {});
  }

  /**
   * Returns the number by which others name the object; the artboard has to come first, as 0. Of two
   * shapes, the earlier one is on top.
   */
  add(type: keyof typeof types, values: Values = {}): number {
    this.write(type, values);
    return this.count++;
  }

  toBytes = () => Buffer.concat(this.parts);

  private write(type: keyof typeof types, values: Values) {
    this.parts.push(whole(types[type]));
    for (const [name, value] of Object.entries(values)) {
      const [key, kind] = properties[name as Property];
      this.parts.push(whole(key), writers[kind](value as never));
    }
    this.parts.push(whole(0));
  }
}

/** Seven bits a byte, the lowest first. */
function whole(value: number): Uint8Array {
  const bytes: number[] = [];
  for (let rest = value; bytes.length === 0 || rest > 0; rest >>>= 7) {
    bytes.push((rest & 127) | (rest > 127 ? 128 : 0));
  }
  return Uint8Array.from(bytes);
}

function fraction(value: number): Uint8Array {
  const bytes = Buffer.alloc(4);
  bytes.writeFloatLE(value);
  return bytes;
}

const writers = {
  whole,
  fraction,
  text: (text: string) => Buffer.concat([whole(Buffer.byteLength(text)), Buffer.from(text)]),
  /** Blue, green, red, alpha. */
  color: (color: string) => Buffer.from(`ff${color.slice(1)}`, "hex").reverse(),
};
