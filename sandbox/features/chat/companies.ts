import { talkScript } from "./talkScript";

/** Wraps a script so that its variables stay out of the page's global scope. */
const script = (code: string) => `(() => {${talkScript}\n${code}\n})();`;

/** Mocks of the support chat providers' scripts. Each has an interface of its own. */
export const companies = {
  /** The script for support by this provider. The betting assistant uses it, too. */
  quillan: (assistant: string) =>
    script(`${assistant}
window.quillanSDK = {
  run({ websiteToken }) {
    const begin = (talk) => {
      talk.onClose = () => postMessage('chatwoot-widget:{"event":"closeWindow"}', "*");
      window.$quillan = {
        setLocale() {},
        setCustomAttributes() {},
        toggleBubbleVisibility() {},
        toggle: (way) => (way === "open" ? talk.open() : talk.close()),
      };
      dispatchEvent(new Event("quillan:ready"));
    };
    makeTalk(websiteToken, begin, websiteToken === "assistant" ? assistant : undefined);
  },
};`),
  zendesk: script(`
makeTalk(new URL(document.currentScript.src).searchParams.get("key"), (talk) => {
  window.zE = (part, what, listener) => {
    if (part === "messenger" && what === "open") talk.open();
    if (part === "messenger:on" && what === "close") talk.onClose = listener;
  };
});`),
  tidio: script(`
const [, name] = /(\\w+)\\.js$/.exec(document.currentScript.src);
makeTalk(name, (talk) => {
  window.tidioChatApi = {
    show() {},
    open: talk.open,
    on(event, listener) {
      if (event === "close") talk.onClose = listener;
    },
  };
  document.dispatchEvent(new Event("tidioChat-ready"));
});`),
  liveAgent: script(`
window.LiveAgent = {
  createButton(name) {
    let opened;
    const button = { onClick: () => opened?.open(), onCloseFunction_() {} };
    makeTalk(name, (talk) => {
      opened = talk;
      talk.onClose = () => button.onCloseFunction_();
    });
    return name === "silent" ? undefined : button;
  },
};`),
  zohoSalesIq: script(`
makeTalk(new URL(document.currentScript.src).searchParams.get("wc"), (talk) => {
  Object.assign($zoho.salesiq, {
    floatbutton: { visible() {} },
    floatwindow: {
      visible: (way) => way === "show" && talk.open(),
      minimize() {},
      close: (listener) => { talk.onClose = listener; },
    },
  });
  $zoho.salesiq.ready();
});`),
};
