/** Third-party pages that the app shows, such as those of banks and games. */
export const pages: Readonly<Record<string, string>> = {
  // Payment pages
  Pay: "Zahlen",
  "Pay with an empty account": "Mit leerem Konto zahlen",
  Cancel: "Abbrechen",
  Paid: "Bezahlt",
  Cancelled: "Abgebrochen",
  "Your bank said no": "Deine Bank hat abgelehnt",
  "Try again": "Noch einmal versuchen",
  "Back to the shop": "Zurück zum Shop",
  "This payment is over": "Diese Zahlung ist abgeschlossen",
  "Your payment takes some time.": "Deine Zahlung dauert etwas.",
  "We look at each withdrawal first.": "Wir prüfen jede Auszahlung zuerst.",
  "Rivolo wants to connect": "Rivolo möchte sich verbinden",
  "Connect the wallet of demo": "Wallet von demo verbinden",
  "Connect a new wallet": "Neue Wallet verbinden",
  "Connect, but never sign": "Verbinden, aber nie unterschreiben",
  Refuse: "Ablehnen",
  Done: "Fertig",
  "Go back to the app.": "Geh zurück zur App.",
  "In the browser preview": "In der Vorschau im Browser",
  "A browser can't follow this link back to the app. Go on in the console of the app's page:":
    "Ein Browser kann diesem Link nicht zurück in die App folgen. Weiter geht es in der Konsole der App:",

  "A browser can't follow these links back to the app. Go on in the console of the app's page:":
    "Ein Browser kann diesen Links nicht zurück in die App folgen. Weiter geht es in der Konsole der App:",

  // Casino games and virtual sports
  "Three of a Kind": "Drei Gleiche",
  "Wonder wheel": "Wunderrad",
  Spin: "Drehen",
  "Play for money": "Um Geld spielen",
  "Leave the game": "Spiel verlassen",
  " points": " Punkte",
  " · You won ": " · Gewonnen: ",
  " · Your stake is back": " · Dein Einsatz ist zurück",
  " plays for money": " spielt um Geld",
  "You play for money": "Du spielst um Geld",
  "Nobody's money is at stake": "Hier geht es nicht um Geld",
  "For fun: ": "Zum Spaß: ",
  "Your money: ": "Dein Geld: ",
  "Bet ": "Einsatz ",
  "Choose a stake.": "Wähle einen Einsatz.",
  "Your money doesn't last for this stake.": "Dein Geld reicht für diesen Einsatz nicht.",
  "Your session has ended. Open the game again.":
    "Deine Sitzung ist abgelaufen. Öffne das Spiel noch einmal.",

  "What the app has told this game:": "Das hat die App diesem Spiel gesagt:",
  "Races and matches that nobody runs, every two minutes.":
    "Rennen und Spiele, die niemand bestreitet, alle zwei Minuten.",
  "You play for money.": "Du spielst um Geld.",
  "You play for fun.": "Du spielst zum Spaß.",
  decimal: "dezimal",
  fractional: "als Bruch",
  American: "amerikanisch",
  Malay: "malaiisch",
  Indonesian: "indonesisch",
  "This login has ended.": "Diese Anmeldung ist abgelaufen.",
  "You have blocked betting.": "Du hast das Wetten gesperrt.",
  "This goes over your own limit.": "Damit überschreitest du dein eigenes Limit.",
  Combine: "Kombinieren",

  // The help centre, and questions before a limit is raised
  "Help centre": "Hilfe",
  "Where is my deposit?": "Wo ist meine Einzahlung?",
  "Cards and wallets arrive at once. A bank transfer may take until the next working day.":
    "Karten und Wallets sind sofort da. Eine Überweisung kann bis zum nächsten Werktag dauern.",
  "Why was my bet refused?": "Warum wurde meine Wette abgelehnt?",
  "The price had moved, or the market had closed. Nothing was taken from your balance.":
    "Die Quote hatte sich geändert, oder der Wettmarkt war zu. Von deinem Guthaben wurde nichts abgezogen.",
  "I forgot my password": "Ich habe mein Passwort vergessen",
  "Choose “Forgot password” on the login page, and we send you a code.":
    "Wähle beim Anmelden „Passwort vergessen“, und wir schicken dir einen Code.",
  More: "Mehr",
  "Safer gambling": "Sicheres Spielen",
  "Betting is a pastime, not an income. Set your limits before you start.":
    "Wetten ist ein Zeitvertreib, kein Einkommen. Setz dir Limits, bevor du anfängst.",
  "You decide how much you deposit, stake and lose in a day, a week or a month.":
    "Du entscheidest, wie viel du am Tag, in der Woche oder im Monat einzahlst, setzt und verlierst.",
  "A break": "Eine Pause",
  "Close your account for a day or for good. Nobody will ask you to come back.":
    "Schließ dein Konto für einen Tag oder für immer. Niemand bittet dich zurück.",

  // The good cause
  "We care": "Wir helfen",
  "A small part of each stake in the casino goes to a good cause. It costs you nothing.":
    "Ein kleiner Teil jedes Einsatzes im Casino geht an einen guten Zweck. Dich kostet das nichts.",
  "What came of it": "Was daraus wurde",
  "The youth club of Port Emberwick has a new roof, and its own football pitch.":
    "Der Jugendclub von Port Emberwick hat ein neues Dach und einen eigenen Fußballplatz.",

  "Can you afford this limit?": "Kannst du dir dieses Limit leisten?",
  "It should be money that you can do without.":
    "Es sollte Geld sein, auf das du verzichten kannst.",
  "Yes, I can": "Ja, kann ich",
  "I'm not sure": "Ich bin nicht sicher",
  "Skip this": "Überspringen",
  "May we look at your income?": "Dürfen wir dein Einkommen ansehen?",
  "Thank you. You can pay in more now.": "Danke. Du kannst jetzt mehr einzahlen.",

  // Support chat and betting assistant
  Message: "Nachricht",
  "Rivolo support": "Rivolo Support",
  "Answers within two minutes": "Antwortet in zwei Minuten",
  "Write to Mira": "Schreib Mira",
  "Hello, this is Mira. What can I do for you?": "Hallo, hier ist Mira. Was kann ich für dich tun?",
  "Get a new password": "Neues Passwort holen",
  "I'm looking into it. If you can't log in, a new password helps at once.":
    "Ich sehe nach. Falls du dich nicht anmelden kannst, hilft sofort ein neues Passwort.",
  Send: "Senden",
  "Betting assistant": "Wettassistent",
  "A program. It can be wrong.": "Ein Programm. Es kann sich irren.",
  "Ask something": "Frag etwas",
  "Two games stand out. Both teams scored in most of their last ten.":
    "Zwei Spiele fallen auf. In den meisten der letzten zehn trafen beide Teams.",
  "Add to the betslip": "Auf den Wettschein",
  "✓ In your betslip": "✓ Auf deinem Wettschein",
  "A late goal": "Ein spätes Tor",

  // The players' chat
  "Write to all": "Schreib an alle",
  "All players": "Alle Spieler",
  " players are here": " Spieler sind hier",
  "Anyone else with Kestrel Vale tonight?": "Noch jemand heute Abend für Kestrel Vale?",
  "Away, with half the team ill? Not me.": "Auswärts, und das halbe Team krank? Ohne mich.",
  "Multiple, 3 games": "Kombiwette, 3 Spiele",
  "See this bet": "Wette ansehen",
  "Brave. I'd leave the last one out.": "Mutig. Ich würde das letzte weglassen.",
  "Nobody is logged in.": "Niemand ist angemeldet.",
  "Your chat with ": "Dein Chat mit ",
  "Your ": "Deine Ansicht: ",
  "Anybody else on the home side?": "Noch jemand für die Heimelf?",
  "The next goal decides it.": "Das nächste Tor entscheidet.",
  "Write something about your bet, and everybody sees it.":
    "Schreib etwas zu deiner Wette, und alle sehen es.",
  "Which bet?": "Welche Wette?",
  "Let's see!": "Mal sehen!",

  // Login and identity checks
  "Log in": "Anmelden",
  Username: "Benutzername",
  Password: "Passwort",
  "That isn't right.": "Das stimmt nicht.",
  "Is it you?": "Bist du es?",
  "Rivolo wants to know who you are.": "Rivolo möchte wissen, wer du bist.",
  "Yes, it's me": "Ja, ich bin es",
  "Show your bank who you are": "Zeig deiner Bank, wer du bist",
  "Your bank tells Rivolo your name and your age, and nothing else.":
    "Deine Bank sagt Rivolo deinen Namen und dein Alter, sonst nichts.",
  "I’m Noor Vermeel": "Ich bin Noor Vermeel",
  "Not now": "Jetzt nicht",
  "Welcome, Noor": "Willkommen, Noor",
  "Your account is open.": "Dein Konto ist offen.",
  "Go back to the app": "Zurück zur App",
  "I am a person": "Ich bin ein Mensch",
  "Show your identity card": "Zeig deinen Ausweis",
  "Here the vendor would ask for your camera. Choose how it ends.":
    "Hier würde der Anbieter nach deiner Kamera fragen. Wähle, wie es ausgeht.",
  Pass: "Bestehen",
  "Be refused": "Abgelehnt werden",
  Leave: "Verlassen",
  "Who are you?": "Wer bist du?",
  "Have your identity card ready.": "Halte deinen Ausweis bereit.",
  "It's me": "Ich bin es",
  "It isn't me": "Ich bin es nicht",
  "I say nothing": "Ich sage nichts",
  "Please wait": "Bitte warte",
  "We're looking for somebody who has time for you.": "Wir suchen jemanden, der Zeit für dich hat.",
  "Thank you": "Danke",
  "We couldn't recognise you": "Wir haben dich nicht erkannt",
  "Back to the app": "Zurück zur App",
  "You can close this page.": "Du kannst diese Seite schließen.",
  "Look into the camera": "Schau in die Kamera",
  "We know you": "Wir kennen dich",
  "The app goes on by itself.": "In der App geht es von selbst weiter.",
  "We know your address now": "Wir kennen jetzt deine Adresse",
  "You can log in.": "Du kannst dich anmelden.",
  "Your account is open again": "Dein Konto ist wieder offen",
  "You can log in now.": "Du kannst dich jetzt anmelden.",

  // Achievements, bonus requests and investments
  Achievements: "Erfolge",
  "Log in to see yours.": "Melde dich an, um deine zu sehen.",
  "Open this page from the app.": "Öffne diese Seite in der App.",
  "Nothing yet.": "Noch nichts.",
  "Ask for a bonus": "Bonus anfragen",
  "You are ": "Du bist ",
  ", player ": ", Spieler ",
  "We look at how you have played lately, and write to you within a day.":
    "Wir sehen uns an, wie du zuletzt gespielt hast, und schreiben dir innerhalb eines Tages.",
  "<p>Let since it was finished. Rent is paid out each month.</p>":
    "<p>Vermietet, seit es fertig ist. Die Miete wird jeden Monat ausgezahlt.</p>",

  // Animations of live games, statistics and hints
  "This game is over": "Dieses Spiel ist vorbei",
  "On the attack": "Im Angriff",
  "Ball safe": "Ball sicher",
  "Takes a throw-in": "Einwurf",
  Sound: "Ton",
  "Full screen": "Vollbild",
  "Results of the day": "Ergebnisse des Tages",
  Statistics: "Statistik",
  "This season, and the last games against each other":
    "Diese Saison und die letzten Spiele gegeneinander",
  "After 20 games": "Nach 20 Spielen",
  "Games won": "Siege",
  "Scored a game": "Tore je Spiel",
  "Conceded a game": "Gegentore je Spiel",
  February: "Februar",
  March: "März",
  October: "Oktober",
  Won: "Siege",
  Points: "Punkte",
  Hints: "Hinweise",
  "These two drew both games of last season":
    "Diese beiden spielten letzte Saison zweimal unentschieden",

  // The blog, and the site about competitions
  "Five things to know before the cup final":
    "Fünf Dinge, die du vor dem Pokalfinale wissen solltest",
  "Lindholm lost only once at home this season. On Saturday they play away, against the best defence of the league.":
    "Lindholm verlor zu Hause diese Saison nur einmal. Am Samstag spielen sie auswärts, gegen die beste Abwehr der Liga.",
  "All games of the cup": "Alle Spiele des Pokals",
  "What a tie-break does to a price": "Was ein Tie-Break mit einer Quote macht",
  "Reading a race card, line by line": "Eine Rennkarte lesen, Zeile für Zeile",
  "Why big leads melt in the last quarter": "Warum große Vorsprünge im letzten Viertel schmelzen",
  Racing: "Rennen",
  "Matchday 25": "25. Spieltag",
  "Quarter-finals": "Viertelfinale",
  "Waiting for the app…": "Warten auf die App …",
  "Your tips, player ": "Deine Tipps, Spieler ",
  "Log in to tip": "Zum Tippen anmelden",
};
