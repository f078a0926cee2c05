/** The longest end of a zip archive: a record of 22 bytes, and a comment. */
export const longestArchiveEnd = 22 + 65_535;

const endMark = 0x06054b50;

/**
 * Whether an app package, which is a zip archive, has arrived completely. The record at its end names
 * the position of the file list, which must end right before that record. `end` holds the archive's last
 * bytes, `size` is its whole length.
 */
export function isWholePackage(end: Uint8Array, size: number): boolean {
  const view = new DataView(end.buffer, end.byteOffset, end.byteLength);
  for (let place = end.length - 22; place >= 0; place -= 1) {
    if (view.getUint32(place, true) !== endMark) continue;
    const listEnd = view.getUint32(place + 12, true) + view.getUint32(place + 16, true);
    const remark = view.getUint16(place + 20, true);
    return place + 22 + remark === end.length && listEnd === size - (end.length - place);
  }
  return false;
}
