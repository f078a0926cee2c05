/** For pages of the partner's site: its own menus would lead the player about a second time. */
export const hideSiteMenus = `
const style = document.createElement("style");
style.textContent = "header, nav, footer { display: none !important; }";
document.head.append(style);`;
