/** In a browser the app can't watch an iframe's navigation, so the page reports clicked links itself. */
const linkReport = `
if (parent !== window) {
  addEventListener("click", (event) => {
    const link = event.target.closest("a[href]:not([href^='#'])");
    if (!link) return;
    event.preventDefault();
    const name = link.target === "_blank" ? "frame.window" : "frame.link";
    parent.postMessage(JSON.stringify({ name, value: link.href }), "*");
  });
}`;

/** A link alone in its paragraph looks like a button. */
const markWays = (body: string) => body.replace(/<p>(?=<a [^<]*<\/a><\/p>)/g, '<p class="way">');

/** A page of the partner's web site, or of a third party whose pages the app shows. */
export function webPage(title: string, body: string): string {
  return `<!DOCTYPE html>
<html lang="en">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${title}</title>
<style>
:root { color-scheme: light dark; background: Canvas; }
body { max-width: 40rem; margin: 0 auto; padding: 16px; font: 16px/1.5 system-ui, sans-serif; }
h1 { font-size: 24px; line-height: 32px; }
h2 { margin: 24px 0 4px; font-size: 16px; }
p { margin: 0 0 12px; }
.way a { display: block; padding: 10px 16px; border-radius: 5px; font-weight: 600; text-align: center;
  text-decoration: none; color: CanvasText; background: #8883; }
h1 + .way a, h1 + p:not(.way) + .way a { color: Canvas; background: CanvasText; }
</style>
<script>${linkReport}</script>
</head>
<body>
<h1>${title}</h1>
${markWays(body)}
</body>
</html>`;
}
