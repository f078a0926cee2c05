/**
 * The provider's page with hints, made for an iframe. The page around it posts the game, colours and
 * betslip.
 */
export const hintsPage = `<!DOCTYPE html>
<html lang="en">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>Hints</title>
<style>
html { background: transparent; color: var(--text_color); font: 13px/18px system-ui, sans-serif; }
body { margin: 0; height: 120px; overflow: hidden; }
ol { display: flex; gap: 8px; height: 104px; margin: 0; padding: 8px; overflow: auto hidden; list-style: none; scrollbar-width: none; }
li { flex: none; display: flex; flex-direction: column; justify-content: space-between; width: 288px; padding: 8px; border-radius: 5px; box-sizing: border-box; background: var(--menu_color); }
p { margin: 0; opacity: 0.75; }
button { display: flex; justify-content: space-between; width: 100%; height: 40px; align-items: center; padding: 0 8px; border: 1px solid transparent; border-radius: 5px; background: color-mix(in srgb, var(--text_color) 6%, transparent); color: inherit; font: inherit; font-weight: 600; }
button[aria-pressed=true] { border-color: var(--main_color); }
b { color: var(--odds_color); }
</style>
</head>
<body>
<ol></ol>
<script>
const list = document.querySelector("ol");
let picked = [];
const mark = () => {
  for (const button of document.querySelectorAll("button")) button.ariaPressed = picked.includes(button.value);
};
function tell(message) {
  parent.postMessage(message, "*");
  // In a browser, the page around this one is the app itself. It only takes messages with a name.
  parent.postMessage(JSON.stringify({ name: "action", value: JSON.stringify(message) }), "*");
}
async function open({ id }) {
  const { hints } = await (await fetch("/games/" + id)).json();
  if (hints.length === 0) return tell({ action: "hideBoostedWidget" });
  list.replaceChildren(...hints.map(({ reason, bet, outcome, price }) => {
    const [item, text, button, odds] = ["li", "p", "button", "b"].map((name) => document.createElement(name));
    text.textContent = reason;
    odds.textContent = price ? price.toFixed(2) : "–";
    button.value = outcome;
    button.append(bet, odds);
    button.onclick = () => tell({ action: "dudFromPostMessage", event: [outcome] });
    item.append(text, button);
    return item;
  }));
  mark();
}
addEventListener("message", ({ source, data }) => {
  if (source !== parent || !data.data) return;
  if (data.action === "open_game") open(data.data);
  if (data.action === "set_color") {
    for (const [name, color] of Object.entries(data.data)) document.documentElement.style.setProperty("--" + name, color);
  }
  if (data.action === "betslipChange") {
    picked = data.data.activeselections.split(",");
    mark();
  }
});
tell({ action: "ready" });
</script>
</body>
</html>`;
