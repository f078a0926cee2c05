/*
 * Serves a chat page that is meant to run inside a frame. Its script first tells the parent window
 * that it has started, then waits for a message of the type `social-iframe-messengerInit`, which
 * brings the token, the colours and the game or chat. Only with a token does the form appear.
 * Messages stay in the page: the answer is a fixed text after 800 ms, and a reload clears them.
 */
import type { World } from "../World";
import { webPage } from "../webPage";

/** The messenger, as far as one player needs it: whoever writes there gets an answer. */
export function eventChat(world: World) {
  // A function, since `page` is declared below and is read only when a request comes.
  world.route("GET", "/messenger", () => page, "social");
}

/**
 * The greeting is JSON within JSON, while the reply must arrive as an object, because the script
 * reads `data.type` without parsing. All of this is a template literal, so a backtick, a backslash
 * or "${" in the script would need escaping.
 */
const page = webPage(
  "Chat",
  `<style>
h1 { display: none; }
ol { margin: 0 0 72px; padding: 0; list-style: none; }
li { width: fit-content; max-width: 80%; margin: 0 0 8px; padding: 8px 12px; border-radius: 10px; background: var(--secondary, #8883); }
li.own { margin-inline-start: auto; }
small { display: block; opacity: 0.7; }
form { position: fixed; inset: auto 0 0; display: flex; gap: 8px; padding: 8px; background: var(--primary, Canvas); }
input, button { font: inherit; color: inherit; border: 0; border-radius: 5px; padding: 8px; background: var(--secondary, #8883); }
input { flex: 1; min-width: 0; }
</style>
<ol><li>One moment …</li></ol>
<form hidden><input name="text" aria-label="Message" placeholder="Message" autocomplete="off"><button>Send</button></form>
<script>
const list = document.querySelector("ol");
const form = document.querySelector("form");
function add(name, text, isOwn) {
  const item = document.createElement("li");
  item.className = isOwn ? "own" : "";
  item.append(Object.assign(document.createElement("small"), { textContent: name }), text);
  list.append(item);
  item.scrollIntoView();
}
addEventListener("message", ({ data }) => {
  if (!data || data.type !== "social-iframe-messengerInit") return;
  const { authToken, themeData, gameId, chatId, defaultView } = data.data;
  for (const [name, color] of Object.entries(themeData)) document.body.style.setProperty("--" + name, color);
  document.documentElement.style.background = themeData.bg;
  document.body.style.color = themeData["primary-txt"];
  list.replaceChildren();
  if (!authToken) return add("Messenger", "Nobody is logged in.");
  form.hidden = false;
  if (gameId) {
    add("Kestrel", "Anybody else on the home side?");
    add("northgate_87", "The next goal decides it.");
  } else add("Messenger", chatId ? "Your chat with " + chatId : "Your " + (defaultView || "chats"));
});
form.onsubmit = (event) => {
  event.preventDefault();
  const text = form.elements.text.value.trim();
  if (!text) return;
  add("You", text, true);
  form.reset();
  setTimeout(() => add("Kestrel", "Let's see!"), 800);
};
const hello = JSON.stringify({ type: "social-iframe-initiated" });
parent.postMessage(JSON.stringify({ name: "social-iframe-", value: hello }), "*");
</script>`,
);
