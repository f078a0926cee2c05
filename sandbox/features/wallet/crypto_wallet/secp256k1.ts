// The elliptic curve secp256k1, on which crypto wallets sign. Not constant-time, so its timing could
// reveal a key: only for made-up ones.

interface Point {
  readonly x: bigint;
  readonly y: bigint;
}

const field = 2n ** 256n - 2n ** 32n - 977n;
const order = 0xfffffffffffffffffffffffffffffffebaaedce6af48a03bbfd25e8cd0364141n;
const base: Point = {
  x: 0x79be667ef9dcbbac55a06295ce870b07029bfcdb2dce28d959f2815b16f81798n,
  y: 0x483ada7726a3c4655da4fbfc0e1108a8fd17b448a68554199c47d08ffb10d4b8n,
};

const mod = (value: bigint, by: bigint) => ((value % by) + by) % by;

function invert(value: bigint, by: bigint): bigint {
  let [rest, next] = [mod(value, by), by];
  let [factor, nextFactor] = [1n, 0n];
  while (next !== 0n) {
    const times = rest / next;
    [rest, next] = [next, rest - times * next];
    [factor, nextFactor] = [nextFactor, factor - times * nextFactor];
  }
  return mod(factor, by);
}

function power(value: bigint, exponent: bigint): bigint {
  let result = 1n;
  for (let [rest, square] = [exponent, value]; rest > 0n; rest >>= 1n) {
    if (rest & 1n) result = (result * square) % field;
    square = (square * square) % field;
  }
  return result;
}

/** `undefined` is the point at infinity. */
function add(one: Point | undefined, other: Point | undefined): Point | undefined {
  if (!one || !other) return one ?? other;
  const isSame = one.x === other.x;
  if (isSame && one.y !== other.y) return undefined;
  const slope = isSame
    ? 3n * one.x * one.x * invert(2n * one.y, field)
    : (other.y - one.y) * invert(other.x - one.x, field);
  const x = mod(slope * slope - one.x - other.x, field);
  return { x, y: mod(slope * (one.x - x) - one.y, field) };
}

function multiply(point: Point, by: bigint): Point | undefined {
  let result: Point | undefined;
  let doubled: Point | undefined = point;
  for (let rest = mod(by, order); rest > 0n; rest >>= 1n) {
    if (rest & 1n) result = add(result, doubled);
    doubled = add(doubled, doubled);
  }
  return result;
}

export interface Signature {
  readonly r: bigint;
  readonly s: bigint;
  /** Parity of `y`, which selects one of the two possible points. */
  readonly isOdd: boolean;
}

export const publicKeyOf = (key: bigint) => multiply(base, key)!;

/** `once` is the nonce. Two digests signed with the same one reveal the private key. */
export function sign(digest: bigint, key: bigint, once: bigint): Signature {
  const { x, y } = multiply(base, once)!;
  const r = mod(x, order);
  const s = mod(invert(once, order) * (digest + r * key), order);
  const isOdd = (y & 1n) === 1n;
  // Both `s` and `order - s` are valid; wallets use the lower one.
  return s > order / 2n ? { r, s: order - s, isOdd: !isOdd } : { r, s, isOdd };
}

/** Returns the public key that made the signature; `undefined` if it's invalid. */
export function recoverPublicKey(digest: bigint, { r, s, isOdd }: Signature): Point | undefined {
  if (r <= 0n || r >= order || s <= 0n || s >= order) return undefined;
  const square = mod(r ** 3n + 7n, field);
  const root = power(square, (field + 1n) / 4n);
  if (mod(root * root, field) !== square) return undefined;
  const y = ((root & 1n) === 1n) === isOdd ? root : field - root;
  const inverse = invert(r, order);
  return add(multiply({ x: r, y }, s * inverse), multiply(base, -digest * inverse));
}
