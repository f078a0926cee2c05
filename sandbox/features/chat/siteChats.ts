/**
 * Settings that lead the app to the local chat scripts. For Tidio, `base_url` and `js_source_name`
 * together make the script's path, whose name, "demo", also names the chat. The token "assistant"
 * makes the quillan script use the betting assistant instead of support.
 */
const at = "http://localhost:4100";

/** The site's settings for each support chat. The enabled one opens. */
export const siteChats = {
  support: {
    quillan_chat: { enabled: false, base_url: at, website_token: { default: "demo" } },
    zendesk_chat: { enabled: false, base_url: at, key: "demo" },
    tidio_chat: { enabled: true, base_url: `${at}/tidio/`, js_source_name: "demo.js" },
    live_agent: { enabled: false, base_url: at, button_id: { default: "demo" } },
    zoho_sales_iq: { enabled: false, base_url: at, widget_code: "demo" },
  },
  main_fab_button: {
    enabled: true,
    support_chat: { enabled: true },
    betting_assistance_chat: { enabled: true, base_url: at, token: { default: "assistant" } },
    social_engine_chat: { enabled: true },
  },
};
