/** English names of tabs and buttons, by their key in the app. */
const titles: Readonly<Record<string, string>> = {
  top: "Home",
  sport: "Sport",
  live: "Sport",
  prematch: "Sport",
  coupon: "Betslip",
  poker: "Casino",
  casino: "Casino",
  slots: "Casino",
  livecasino: "Casino",
  games: "Games",
  promotions: "Promotions",
  racing: "Racing",
  dud_history: "Dud History",
  aviator: "Aviator",
  avi: "Aviator",
  tournaments: "Tournaments",
  esports: "E-sports",
  "e-sports": "E-sports",
  e_sports: "E-sports",
  home: "Home",
  "join now": "Join Now",
  next: "Next",
  back: "Back",
  submit: "Submit",
  close: "Close",
  deposit: "Deposit",
  withdraw: "Withdraw",
  "view all": "View All",
  "balance history": "Balance History",
  "betting tinder": "Betting Tinder",
  betting_tinder: "Betting Tinder",
  pix: "Pix",
  "wonder wheel": "Wonder Wheel",
  "add to betslip": "Add To Betslip",
  "add to favorite": "Add To Favorite",
  bingo_lobby: "Games",
  bingo: "Games",
};

const screens: Readonly<Record<string, string>> = {
  top: "home_screen",
  sport: "sport_screen",
  prematch: "sport_screen",
  live: "sport_screen",
  racing: "sport_screen",
  poker: "casino",
  slots: "casino",
  livecasino: "casino",
  casino: "casino",
  games: "games",
  coupon: "betslip",
  promotions: "promo_screen",
  dud_history: "profile",
};

const find = (names: Readonly<Record<string, string>>, key: string) => {
  const known = key.toLowerCase();
  return Object.hasOwn(names, known) ? names[known]! : key;
};

/** The name of a tab or a button in reports; numbers are casino games. */
export const analyticsTitleFor = (key: string): string =>
  /^\d+$/.test(key) ? "Casino" : find(titles, key);

/** The name of a screen in reports, by its tab or route. */
export const analyticsScreenName = (key: string): string => find(screens, key);
