/** Reads a file that comes with the app. */
export async function readBundledFile(file: string): Promise<Uint8Array<ArrayBuffer>> {
  // What pages wait for comes first.
  const answer = await fetch(file, { priority: "low" });
  if (!answer.ok) throw new Error(`${file}: ${answer.status}`);
  return new Uint8Array(await answer.arrayBuffer());
}
