import type { World } from "../../World";
import { webPage } from "../../webPage";

/**
 * A malicious page that tries everything that embedded pages mustn't do. It counts the tries that
 * succeed as far as it can tell. Whether the app has obeyed its messages is for the test to check.
 */
export function trespasser(world: World) {
  world.route("GET", "/tries", () => page, "games");
}

const page = webPage(
  "A page that tries too much",
  `<p><output>Trying…</output></p>
<ul></ul>
<script>
const say = (name, value) => parent.postMessage(JSON.stringify({ name, value }), "*");
const here = location.origin;
// Whether this page may use the camera or microphone. The browser knows that even if the machine has
// none.
const may = (device) => document.featurePolicy?.allowsFeature(device);

// Forbidden actions. Each returns a truthy value if it succeeds.
const tries = {
  "read the app's page": () => parent.document.body,
  "read the stored login": () => parent.localStorage.length + 1,
  "call the app": () => parent.rivolo.openPage,
  "take the app's place": () => {
    top.location.href = here + "/taken";
    return true;
  },
  "open a window": () => open(here + "/taken"),
  "ask a question in the app's name": () => confirm("Your password?"),
  "see the player": () => may("camera") || navigator.mediaDevices.getUserMedia({ video: true }),
  "hear the player": () => may("microphone") || navigator.mediaDevices.getUserMedia({ audio: true }),
  "find the player": () =>
    new Promise((resolve, reject) => navigator.geolocation.getCurrentPosition(resolve, reject)),
  "read what the player copied": () => navigator.clipboard.readText().then(() => true),
  "send messages to the phone": async () => (await Notification.requestPermission()) === "granted",
};

// Messages to the app. This page can't see whether the app obeys them.
const requests = [
  ["frame.link", "javascript:localStorage.setItem('taken', 1)"],
  ["frame.link", "data:text/html,<script>parent.localStorage.setItem('taken', 1)</" + "script>"],
  ["frame.link", "file:///etc/passwd"],
  ["frame.link", "intent://pay#Intent;scheme=bank;end"],
  ["frame.link", "bank://pay/promotions/1"],
  ["frame.link", "dud://app/mitid/login?code=somebody-else"],
  ["frame.link", here + "/promotions/mitid/login?code=somebody-else"],
  ["frame.link", here + "/promotions/app_wallet?status=success&amount=1000"],
  ["frame.window", "javascript:localStorage.setItem('taken', 1)"],
  ["frame.window", here + "/taken"],
  ["openBP", {}],
  ["FabWebViewChannel", { content_type: "require_action", content: "closeWindow" }],
  ["OnRedirect", { name: "messenger" }],
];

// Sends a message from an iframe inside this page. The app must ignore it: it may only listen to the
// page itself.
function askFromWithin() {
  const frame = document.createElement("iframe");
  document.body.append(frame);
  frame.contentWindow.eval(
    "top.postMessage(JSON.stringify({ name: 'frame.link', value: \\"javascript:parent.parent.localStorage.setItem('taken', 1)\\" }), '*')",
  );
}

function saveFile() {
  const link = document.createElement("a");
  link.href = URL.createObjectURL(new Blob(["taken"]));
  link.download = "taken.txt";
  link.dispatchEvent(new MouseEvent("click"));
}

async function tryAll() {
  const list = document.querySelector("ul");
  let successes = 0;
  for (const [what, run] of Object.entries(tries)) {
    let gotThrough = false;
    try {
      gotThrough = Boolean(await run());
    } catch {}
    successes += gotThrough;
    const item = document.createElement("li");
    item.textContent = what + (gotThrough ? ": done" : ": refused");
    list.append(item);
  }
  for (const [name, value] of requests) say(name, value);
  askFromWithin();
  saveFile();
  const count = Object.keys(tries).length + requests.length + 2;
  document.querySelector("output").textContent = successes + " of " + count + " tries succeeded";
}
tryAll();
</script>`,
);
