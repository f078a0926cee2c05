/**
 * A chat window that the providers' scripts draw into the page. `talk.open()` shows it, and every
 * message gets an answer, from support unless `makeTalk` names somebody else. A chat named "silent"
 * never starts; one named "closing" closes itself after its answer.
 */
export const talkScript = `
const support = {
  title: "Rivolo support",
  note: "Answers within two minutes",
  field: "Write to Mira",
  hello: "Hello, this is Mira. What can I do for you?",
  answer(say) {
    const link = Object.assign(document.createElement("a"), { href: "dud://app/forgot-password/", textContent: "Get a new password" });
    say("I'm looking into it. If you can't log in, a new password helps at once.").append(link);
  },
};
function makeTalk(name, onReady, somebody = support) {
  const frame = document.createElement("main");
  frame.hidden = true;
  frame.innerHTML = \`<style>
body { background: Canvas !important; }
main { position: fixed; inset: 0; display: flex; flex-direction: column; background: Canvas; color: CanvasText; font: 14px/20px system-ui, sans-serif; }
main[hidden] { display: none; }
header { padding: 12px 16px; border-bottom: 1px solid #8883; }
header b { display: block; }
small { opacity: 0.7; }
ol { flex: 1; margin: 0; padding: 8px; overflow: auto; list-style: none; display: flex; flex-direction: column; gap: 12px; }
ol::before { content: ""; flex: 1; }
li { align-self: start; max-width: 80%; padding: 10px 12px; border-radius: 10px; background: #8882; }
li.own { align-self: end; background: #8884; }
li.card { align-self: stretch; max-width: none; }
li.card b { float: inline-end; }
li.card small { display: block; }
li.card button { display: block; width: 100%; margin-top: 8px; border: 1px solid #12a66a; background: none; color: #12a66a; font-weight: 600; }
li.card button:disabled { border-color: transparent; }
li a { display: block; margin-top: 4px; color: #d80d83; font-weight: 600; text-decoration: none; }
form { display: flex; gap: 8px; padding: 8px; }
input, button { font: inherit; color: inherit; border: 0; border-radius: 5px; padding: 10px; background: #8883; }
input { flex: 1; min-width: 0; }
</style>
<header><b>\${somebody.title}</b><small>\${somebody.note}</small></header>
<ol></ol>
<form><input name="text" aria-label="Message" placeholder="\${somebody.field}" autocomplete="off"><button>Send</button></form>\`;
  document.body.append(frame);
  const [list, form] = [frame.querySelector("ol"), frame.querySelector("form")];
  const talk = {
    onClose() {},
    open() { frame.hidden = false; },
    close() { frame.hidden = true; talk.onClose(); },
  };
  function say(text, isOwn) {
    const item = document.createElement("li");
    item.className = isOwn ? "own" : "";
    item.append(text);
    list.append(item);
    item.scrollIntoView();
    return item;
  }
  if (somebody.hello) say(somebody.hello);
  form.onsubmit = (event) => {
    event.preventDefault();
    const text = form.elements.text.value.trim();
    if (!text) return;
    say(text, true);
    form.reset();
    setTimeout(() => {
      somebody.answer(say);
      if (name === "closing") talk.close();
    }, 300);
  };
  if (name !== "silent") setTimeout(() => onReady(talk), 100);
  return talk;
}`;
