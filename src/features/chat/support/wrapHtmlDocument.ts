/** Defines `tell`, with which the page around a chat sends "chatReady" or "closeWindow" to the app. */
export const chatBridge = `<script>
const tell = (action, data = {}) =>
  callApp("FabWebViewChannel", JSON.stringify({ content_type: "require_action", content: { action, data } }));
</script>`;

/** A page with nothing but a provider's chat. */
export const wrapHtmlDocument = (body: string): string => `<!DOCTYPE html>
<html lang="en">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width,initial-scale=1,shrink-to-fit=no,maximum-scale=1,viewport-fit=cover">
<style>
html, body { width: 100%; height: 100%; margin: 0; padding: 0; background: transparent; }
iframe { width: 100%; height: 100%; border: 0; }
</style>
${chatBridge}
</head>
<body>
${body}
</body>
</html>`;
