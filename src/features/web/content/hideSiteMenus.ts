/** Hides the menus on pages of the partner's site: the app has its own. */
export const hideSiteMenus = `
const style = document.createElement("style");
style.textContent = "header, nav, footer { display: none !important; }";
document.head.append(style);`;
