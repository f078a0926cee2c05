/** A place in the app where the site's editors put a menu of buttons. */
export type CMSMenuEnum = "top" | "leftDrawer" | "games" | "information" | "sport";
