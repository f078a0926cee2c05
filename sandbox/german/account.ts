/** The balance history, payments, limits, messages and announcements. */
export const account: Readonly<Record<string, string>> = {
  // The balance history
  Deposit: "Einzahlung",
  Withdrawal: "Auszahlung",
  "Withdrawal taken back": "Auszahlung zurückgeholt",
  "Bet placed": "Wette abgegeben",
  Win: "Gewinn",
  "Cash-out": "Wette verkauft",
  Refund: "Erstattung",
  Transfer: "Umbuchung",
  Tournament: "Turnier",
  Tax: "Steuer",
  Staking: "Staken",
  Investment: "Anlage",
  "Investment sold back": "Anlage zurückgegeben",
  "Free bet sold": "Gratiswette umgewandelt",
  "Points exchanged": "Punkte eingetauscht",
  Correction: "Korrektur",
  Bet: "Wette",
  "Bonus given up": "Bonus zurückgegeben",

  // Payment methods
  "Credit or debit card": "Kredit- oder Debitkarte",
  "Orrin Bank, instant transfer": "Orrin Bank, Sofortüberweisung",
  "Saltbox voucher": "Saltbox-Gutschein",
  "Savings Banks of Upper Saltmarsh and the Northern Isles":
    "Sparkassen von Upper Saltmarsh und den Nördlichen Inseln",
  "Cash at the kiosk": "Bar am Kiosk",
  "Kite Mobile, with your phone bill": "Kite Mobile, mit der Telefonrechnung",
  "Tolvi coins": "Tolvi-Münzen",

  // Limits
  each: "einzeln",
  "a day": "am Tag",
  "a week": "in der Woche",
  "a month": "im Monat",
  Deposits: "Einzahlungen",
  Bets: "Wetten",
  Losses: "Verluste",
  "Net deposits": "Netto-Einzahlungen",
  Balance: "Guthaben",
  "Playing time": "Spielzeit",
  "Sport and casino": "Sport und Casino",

  // Messages
  "Welcome to Rivolo": "Willkommen bei Rivolo",
  "<p>Good to have you here. This is where you find what we write to you.</p>":
    "<p>Schön, dass du da bist. Hier findest du, was wir dir schreiben.</p>",
  "Your withdrawal is on its way": "Deine Auszahlung ist unterwegs",
  "<p>The money has left us. Your bank needs up to two days until you see it.</p>":
    "<p>Das Geld ist bei uns raus. Deine Bank braucht bis zu zwei Tage, bis du es siehst.</p>",
  "A change to our terms from April on": "Ab April ändern sich unsere Bedingungen",
  [`<p></p><span>We explain in plain words what changes for you, and what stays as it is.</span>
<ul><li>A withdrawal reaches your bank within two days; it was three.</li>
<li>Bets on a game that is moved by more than a day are paid back.</li></ul>
<p>You need to do nothing. If you don't agree, you can close your account at any time.</p>`]: `<p></p><span>Wir erklären in einfachen Worten, was sich für dich ändert und was bleibt.</span>
<ul><li>Eine Auszahlung ist in zwei Tagen bei deiner Bank; bisher waren es drei.</li>
<li>Wird ein Spiel um mehr als einen Tag verlegt, bekommst du deinen Einsatz zurück.</li></ul>
<p>Du musst nichts tun. Bist du nicht einverstanden, kannst du dein Konto jederzeit schließen.</p>`,
  "Your address is confirmed": "Deine Adresse ist bestätigt",
  "<p>Thank you for the letter. All your documents are accepted now.</p>":
    "<p>Danke für den Brief. Alle deine Dokumente sind jetzt angenommen.</p>",

  "<p>Seven bets, two of them won.</p>": "<p>Sieben Wetten, zwei davon gewonnen.</p>",

  // The editors' popups, notices and news
  "A free bet for your first deposit": "Eine Gratiswette für deine erste Einzahlung",
  "<p>Join today, pay in &euro;10 or more and bet &euro;5 on us.</p><p>18+ only.</p>":
    "<p>Registriere dich heute, zahl mindestens 10&nbsp;&euro; ein und wette mit 5&nbsp;&euro; von uns.</p><p>Ab 18 Jahren.</p>",
  "Summer cup": "Sommerpokal",
  "New tables tonight": "Neue Tische ab heute Abend",
  "For you alone": "Nur für dich",
  Advertising: "Werbung",
  "Welcome!": "Willkommen!",
  "Good luck.": "Viel Glück.",
  "New here?": "Neu hier?",
  "<p>Players who <b>join this week</b> get their first bet back if it loses.</p>":
    "<p>Wer sich <b>diese Woche registriert</b>, bekommt seine erste Wette zurück, falls sie verliert.</p>",
  Payments: "Zahlungen",
  "<p>On Sunday night, from 2 to 4 o'clock, our bank does its homework. Deposits and withdrawals take a little longer until then.</p>":
    "<p>In der Nacht zum Montag macht unsere Bank von 2 bis 4 Uhr ihre Hausaufgaben. Bis dahin dauern Ein- und Auszahlungen etwas länger.</p>",
  "Sell a bet in part": "Verkauf einen Teil deiner Wette",
  "<p>Take out some of the money and leave the rest of the bet running.</p><ul><li>Open “My bets”.</li><li>Choose how much.</li></ul>":
    "<p>Hol einen Teil des Geldes heraus und lass den Rest der Wette laufen.</p><ul><li>Öffne „Meine Wetten“.</li><li>Wähle, wie viel.</li></ul>",
  "Your teams in one place": "Deine Teams an einem Ort",
  "<p>Pick up to ten teams, and their games stand on a page of their own.</p>":
    "<p>Wähle bis zu zehn Teams, und ihre Spiele stehen auf einer eigenen Seite.</p>",
  "Dark or light: the app has new colours, easy on your eyes at night":
    "Dunkel oder hell: Die App hat neue Farben, die nachts die Augen schonen",
  "<p>Choose them under “Settings”, “Theme”.</p>":
    "<p>Wähle sie unter „Einstellungen“, „Farben“.</p>",
};
