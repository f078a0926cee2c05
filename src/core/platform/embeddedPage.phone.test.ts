/*
 * Checks the HTML that `embeddedPage` builds: its `allow` list as text, and its script by running
 * it with a fake document and keeping the listener that it registers.
 */
import { expect, test } from "@jest/globals";
import { embeddedPage } from "./embeddedPage";

/** Runs the page around the embedded one. Returns a function that sends it a message. */
function open(url: string, heard: unknown[]) {
  const page = embeddedPage(url, "bet");
  // An address that can't be parsed yields no HTML; the script is then empty and the listener
  // stays a no-op.
  const html = "html" in page ? page.html : "";
  const script = /<script>([\s\S]*)<\/script>/.exec(html)?.[1] ?? "";
  const frame = { contentWindow: "the page itself", src: "" };
  let listener = (_event: object) => {};
  new Function("document", "addEventListener", "callApp", script)(
    { querySelector: () => frame },
    (_type: string, listen: typeof listener) => {
      listener = listen;
    },
    (name: string, text: unknown) => heard.push([name, text]),
  );
  return { frame, hear: (event: object) => listener(event) };
}

test("only a page with `allowsCamera` gets camera and microphone", () => {
  for (const allowsCamera of [false, true]) {
    const { html = "" } = embeddedPage("https://a.test", "", allowsCamera) as { html?: string };
    expect(/<iframe allow=".*camera; microphone/.test(html)).toBe(allowsCamera);
  }
});

test("only accepts messages from the page itself, on its own site, that contain the word", () => {
  // The quote and the closing tag must survive being written into the script: `frame.src` has to
  // equal this address exactly.
  const url = 'https://provider.test/page?a="</script>';
  const heard: unknown[] = [];
  const { frame, hear } = open(url, heard);
  // Passes all three checks. The variants below each break one: source, origin or word.
  const message = { source: frame.contentWindow, origin: "https://provider.test", data: "a bet" };
  expect(frame.src).toBe(url);
  hear({ ...message, source: "a frame within" });
  hear({ ...message, origin: "https://evil.test" });
  hear({ ...message, data: "something else" });
  // `JSON.stringify(undefined)` gives `undefined`, not a text, so the script must skip it without
  // throwing.
  hear({ ...message, data: undefined });
  expect(heard).toEqual([]);
  hear(message);
  hear({ ...message, data: { bet: 1 } });
  expect(heard).toEqual([
    ["bet", "a bet"],
    ["bet", '{"bet":1}'],
  ]);
});
