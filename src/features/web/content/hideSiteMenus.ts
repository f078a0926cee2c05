/** For pages of the partner's site: players don't need its menus, since the app has its own. */
export const hideSiteMenus = `
const style = document.createElement("style");
style.textContent = "header, nav, footer { display: none !important; }";
document.head.append(style);`;
