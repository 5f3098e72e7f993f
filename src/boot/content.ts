import { defineContent } from '#content/define';

/**
 * The line breaks in this template are part of the text: four paragraphs, one to a line. The lines
 * therefore begin at the margin, as any indent would become blanks in the text. It makes promises
 * about what is asked for and where data is kept, so a change in storage has to be followed here,
 * in `privacy` and in both German texts.
 */
const agreement = `Welcome to Wandering Cloud.
This is a sample world. It asks for no name, no address and no payment.
What you do here is kept in a file on the machine that runs this world, and only there. If that is yours, delete the file to begin anew.
Be kind to the people you meet, even to those that we made up.`;
/**
 * Goes in as the second argument of `agreements` and ends up under the three keys that end in
 * `_ys`. It names what is stored, who can read it and how a player is found again: by a random
 * number in the browser, which is lost when the browser's data is cleared. A new kind of stored
 * data needs a sentence here and one in `privacyDe`. A backtick or a dollar sign with a brace
 * would have to be escaped in this template.
 */
const privacy = `This sample world stores the name of your role, its progress and your settings.
All of it stays on the machine that runs this world: your own, or that of your host. Whoever runs it can read it, and what you write to others.
Your browser keeps a random number that stands for you, so that you find your roles again. Clear its data, and you begin as somebody new.`;
/**
 * One paragraph without line breaks, used for the three age keys. The age of 16 is written out in
 * the sentence and isn't taken from a setting, so a change has to be made here and in `agesDe`
 * alike.
 */
const ages =
  'The game is meant for players from 16 years on. Take a break now and then: the mountains will wait.';

/**
 * The German counterpart of `agreement`, with the same four paragraphs in the same order, which
 * makes it easy to compare them line by line. Nothing ties the two together in code: a sentence
 * changed in one stays as it was in the other until somebody edits it too.
 */
const agreementDe = `Willkommen bei Wandering Cloud.
Das ist eine Beispielwelt. Sie fragt weder nach Namen noch Anschrift noch Geld.
Was du hier tust, steht in einer Datei auf dem Rechner, auf dem diese Welt läuft, und nirgends sonst. Ist es deiner, lösche sie, und alles beginnt von vorn.
Sei freundlich zu allen, die du triffst, auch zu denen, die wir erfunden haben.`;
const privacyDe = `Diese Beispielwelt speichert den Namen deiner Rolle, ihre Fortschritte und deine Einstellungen.
Alles bleibt auf dem Rechner, auf dem diese Welt läuft: deinem eigenen oder dem deines Gastgebers. Wer sie betreibt, kann es lesen, auch was du anderen schreibst.
Dein Browser merkt sich eine Zufallszahl, an der wir dich wiedererkennen. Lösche seine Daten, und du beginnst als jemand Neues.`;
/**
 * Takes the third place in the German call of `agreements`. `kelb_all_age`, for example, gives
 * this text in `useragree_json@de_de` and the English `ages` in `useragree_json`.
 */
const agesDe =
  'Das Spiel ist für Spieler ab 16 Jahren gedacht. Mach ab und zu eine Pause: Die Berge laufen nicht weg.';

/**
 * Puts one text under several keys: `under('a b', 'x')` gives `{ a: 'x', b: 'x' }`. The keys must
 * be parted by exactly one blank, because a second blank in a row would add an entry with an empty
 * key, and a line break would become part of a key. A key named twice does no harm, as it gets the
 * same text again.
 */
const under = (keys: string, text: string) => Object.fromEntries(keys.split(' ').map((key) => [key, text]));
/**
 * Builds the table for one language: nine keys for the user agreement, three for privacy and three
 * for age, fifteen in all. The three parameters are plain strings, so the compiler won't notice
 * when two of them are swapped; keep the order agreement, privacy, ages in both calls. No key
 * stands in two groups now. If one did, the later group would win, since its spread comes last.
 * Both languages get their keys from here, so a key added to a group exists in each of them.
 */
const agreements = (user: string, secrets: string, age: string) => ({
  ...under(
    'kelb kelb_yh_yh kelb_bh_yh kelb_sq_yh kelb_188wan kelb_q24 useragreewxcx useragreewxcx3 kelb_desc',
    user,
  ),
  ...under('kelb_yh_ys kelb_bh_ys kelb_sq_ys', secrets),
  ...under('kelb_bh_age kelb_all_age kelb_all_age18', age),
});

/**
 * Each list is a single string with commas and no blanks between the words, since a blank would
 * stay attached to a word when the string is split at the commas. The comma at the end of a first
 * piece is needed where two pieces are joined: without it, "Lunar" and "Quiet" would become one
 * word. The last piece ends without a comma, which would otherwise yield an empty word. There are
 * 30 words in the first list and 20 in each of the others, so pairing the first with one of them
 * gives 600 combinations. Both language keys share this one object.
 */
const nickNames = {
  fistName:
    'Azure,Silent,Jade,Amber,Misty,Winter,Golden,Silver,Rising,Distant,Crimson,Gentle,Hidden,Lunar,' +
    'Quiet,Snowy,Early,Lone,Merry,Brave,Swift,Dusky,Sunny,Starry,Mossy,Drifting,Wild,Copper,Violet,Ivory',
  manName:
    'Crane,Tiger,Pine,River,Falcon,Raven,Stone,Storm,Summit,Oak,Wolf,Sword,' +
    'Hawk,Bear,Cliff,Cedar,Flint,Frost,Heron,Ember',
  womenName:
    'Lotus,Plum,Moon,Finch,Cloud,Iris,Willow,Swan,Pearl,Wind,Peony,Snow,' +
    'Orchid,Lark,Dew,Fern,Dove,Rain,Maple,Petal',
};

/**
 * What the screens before the game show: prompts by result code, texts by key or by the wording that stands in the
 * code, names to draw from, agreements, languages.
 */
export default defineContent({
  json: {
    loading_lang_json: {
      '-1': 'Something went wrong. Please try again.',
      2: 'This name is taken.',
      3: 'This name holds a word that is not allowed.',
      4: 'This name is not allowed here.',
      5: 'A name has 4 to 12 characters.',
      6: 'Only letters from a to z, digits and "_", and no blanks.',
      7: 'This is not possible at the moment.',
      8: 'This server is being looked after. Please come back later.',
      9: 'Your log-in has run out. Please log in again.',
      10: 'This is not possible just now. Please try again in a few minutes.',
      11: 'This server is full.',
      12: 'This server takes no new roles.',
      13: 'Nobody begins further on here. Take “startAs” out of the address, and you begin as everybody does.',
      1000: 'A name has 4 to 12 characters.',
      1001: 'Please enter a name.',
      1002: 'Only letters from a to z, digits and "_", and no blanks.',
      1003: 'This name is too short.',
      1004: 'This name is too long.',
      1005: 'Please wait a moment.',
      1006: 'The list of servers could not be loaded.',
      load1: 'Version ',
      load2: 'User agreement',
      load3: 'Agreement and privacy',
      load4: 'I have read the',
      load5: 'Tap to choose a server',
      load6: 'The network does not answer. Please try again.',
      load7: 'Servers',
      load8: 'Please log in first.',
      load9: 'Please choose a server first.',
      load10: 'Please accept first: ',
      load11: 'Switch account',
      load12: 'Choose a server',
      load13: 'The server you play on will stand here.',
      load14: 'Last played',
      load15: '',
      load16: 'The list of servers could not be loaded.',
      load17: 'There is nothing new at the moment.',
      load18: 'Close',
      load32: 'Account',
      tip1: 'A good night of meditation is worth a hundred swings of the sword.',
      tip2: 'Whoever falls in a fight learns where the mountain is steep.',
      tip3: 'Old friends make the best companions on a long road.',
      tip4: 'Look after your gear, and it will look after you.',
      tip5: 'Even the highest peak began as a grain of sand.',
      tip6: 'Rest your eyes now and then. The clouds will wait.',
      // Texts by the wording in the code.
      提示: 'Notice',
      确定: 'OK',
      取消: 'Cancel',
      返回: 'Back',
      登录: 'Log in',
      '登录失败！': 'The log-in failed.',
      '连接失败，点击"确定"重新连接': 'No connection. Tap OK to try again.',
      '网络异常，请切换网络进行重试': 'The network does not answer. Please try another one.',
      '资源加载失败，请重试': 'Some files did not load. Please try again.',
      '请尝试切换更好的网络环境!\nError Type:{}':
        'The login server does not answer. Please check your network and try again.\nError Type:{}',
      'serverData 没有数据': 'There is no server to play on at the moment.',
      '请选择区服!': 'Please choose a server.',
      'openId为空!': 'The login server does not know you. Please try again.',
      '正在解壓縮本地資源，此過程不消耗流量，資源共76.6MB':
        'Unpacking 76.6 MB that are here already. This uses no data.',
      '全新伺服器即將開啟，敬請期待！': 'A new server opens soon. Look forward to it!',
      公告: 'Notices',
      开始游戏: 'Play',
      进入游戏: 'Enter',
      请输入名字: 'Your name (one word)',
      准备好后点击进入游戏: 'Tap “Enter” when you are ready.',
      用户协议: 'User agreement',
      隐私协议: 'Privacy',
      适龄提示: 'Who may play',
      用户条约及隐私政策: 'Terms and privacy',
      同意: 'Accept',
      拒绝: 'Decline',
      请先同意: 'Please accept first: ',
      同意隐私协议后才能进入游戏:
        'The game begins once you accept the privacy terms.\nTap OK to read them again.',
      "是否拒绝用户协议和隐私条款？\n<font color='#d50000'>(确认拒绝无法进入游戏)</font>":
        "Do you decline the terms?\n<font color='#ff7a5c'>Without them you can't play.</font>",
      测灵根: 'The Test of the Spirit Root',
      '万物有灵，人各有根。': 'All things have a spirit,',
      '灵根定仙途之始，': 'and everyone a root to grow from.',
      '今日，请阁下一试。': 'Today we shall see yours.',
      轻触指针: 'Tap the needle',
      轻触继续: 'Tap to go on',
      心静则灵自现: 'A quiet heart shows its spirit.',
      道友: 'Wanderer ',
      测出: ' shows a ',
      废品灵根: 'broken root',
      凡品灵根: 'common root',
      下品灵根: 'lesser root',
      中品灵根: 'middling root',
      良品灵根: 'fine root',
      上品灵根: 'noble root',
      超品灵根: 'Heavenly Root',
      '此生与修仙无缘!': ' the way is closed!',
      '修仙漫漫而远兮!': ' a long, long road!',
      '乃凡间难得一见!': ' rarely seen!',
      '无数长老争收弟子!': ' the elders quarrel!',
      '百年不出修仙奇才!': ' one in a century!',
      '千载难遇修仙天才!': 'It slept for a thousand years.\nNow it wakes.',
    },
    'loading_lang_json@de_de': {
      '-1': 'Das hat nicht geklappt. Bitte versuche es noch einmal.',
      2: 'Dieser Name ist vergeben.',
      3: 'In diesem Namen steht ein Wort, das nicht erlaubt ist.',
      4: 'Dieser Name ist hier nicht erlaubt.',
      5: 'Ein Name hat 4 bis 12 Zeichen.',
      6: 'Nur Buchstaben von a bis z, Ziffern und "_", kein Leerzeichen.',
      7: 'Das geht gerade nicht.',
      8: 'Dieser Server wird gewartet. Bitte komm später wieder.',
      9: 'Deine Anmeldung ist abgelaufen. Bitte melde dich neu an.',
      10: 'Das geht gerade nicht. Bitte versuche es in ein paar Minuten noch einmal.',
      11: 'Dieser Server ist voll.',
      12: 'Dieser Server nimmt keine neuen Rollen auf.',
      13: 'Hier beginnt niemand weiter vorn. Nimm „startAs“ aus der Adresse, dann beginnst du wie alle anderen.',
      1000: 'Ein Name hat 4 bis 12 Zeichen.',
      1001: 'Bitte gib einen Namen ein.',
      1002: 'Nur Buchstaben von a bis z, Ziffern und "_", kein Leerzeichen.',
      1003: 'Dieser Name ist zu kurz.',
      1004: 'Dieser Name ist zu lang.',
      1005: 'Bitte warte einen Augenblick.',
      1006: 'Die Liste der Server ließ sich nicht laden.',
      load1: 'Version ',
      load2: 'Nutzungsbedingungen',
      load3: 'Bedingungen und Datenschutz',
      load4: 'Gelesen:',
      load5: 'Tippe, um einen Server zu wählen',
      load6: 'Das Netz antwortet nicht. Bitte versuche es noch einmal.',
      load7: 'Server',
      load8: 'Bitte melde dich zuerst an.',
      load9: 'Bitte wähle zuerst einen Server.',
      load10: 'Bitte stimme zuerst zu: ',
      load11: 'Konto wechseln',
      load12: 'Server wählen',
      load13: 'Hier steht bald der Server, auf dem du spielst.',
      load14: 'Zuletzt gespielt',
      load16: 'Die Liste der Server ließ sich nicht laden.',
      load17: 'Es gibt gerade nichts Neues.',
      load18: 'Schließen',
      load32: 'Konto',
      tip1: 'Eine Nacht Meditation wiegt hundert Schwerthiebe auf.',
      tip2: 'Wer im Kampf fällt, weiß, wo der Berg steil ist.',
      tip3: 'Alte Freunde sind die besten Gefährten auf langem Weg.',
      tip4: 'Achte auf deine Ausrüstung, dann achtet sie auf dich.',
      tip5: 'Auch der höchste Gipfel begann als Sandkorn.',
      tip6: 'Gönne deinen Augen ab und zu Ruhe. Die Wolken warten.',
      提示: 'Hinweis',
      确定: 'OK',
      取消: 'Abbrechen',
      返回: 'Zurück',
      登录: 'Anmelden',
      '登录失败！': 'Die Anmeldung ist fehlgeschlagen.',
      '连接失败，点击"确定"重新连接': 'Keine Verbindung. Tippe auf OK für einen neuen Versuch.',
      '网络异常，请切换网络进行重试': 'Das Netz antwortet nicht. Bitte versuche ein anderes.',
      '资源加载失败，请重试': 'Einige Dateien fehlen noch. Bitte versuche es noch einmal.',
      '请尝试切换更好的网络环境!\nError Type:{}':
        'Der Anmeldeserver antwortet nicht. Bitte prüfe dein Netz und versuche es noch einmal.\nError Type:{}',
      'serverData 没有数据': 'Gerade gibt es keinen Server zum Spielen.',
      '请选择区服!': 'Bitte wähle einen Server.',
      'openId为空!': 'Der Anmeldeserver kennt dich nicht. Bitte versuche es noch einmal.',
      '正在解壓縮本地資源，此過程不消耗流量，資源共76.6MB':
        'Auspacken von 76,6 MB, die schon da sind. Das verbraucht kein Datenvolumen.',
      '全新伺服器即將開啟，敬請期待！': 'Bald öffnet ein neuer Server. Freu dich darauf!',
      公告: 'Neuigkeiten',
      开始游戏: 'Spielen',
      进入游戏: 'Betreten',
      请输入名字: 'Dein Name (ein Wort)',
      准备好后点击进入游戏: 'Tippe auf „Betreten“, wenn du so weit bist.',
      用户协议: 'Nutzungsbedingungen',
      隐私协议: 'Datenschutz',
      适龄提示: 'Wer spielen darf',
      用户条约及隐私政策: 'Bedingungen und Datenschutz',
      同意: 'Zustimmen',
      拒绝: 'Ablehnen',
      请先同意: 'Bitte stimme zuerst zu: ',
      同意隐私协议后才能进入游戏:
        'Das Spiel beginnt, sobald du dem Datenschutz zustimmst.\nMit OK kannst du ihn noch einmal lesen.',
      "是否拒绝用户协议和隐私条款？\n<font color='#d50000'>(确认拒绝无法进入游戏)</font>":
        "Lehnst du die Bedingungen ab?\n<font color='#ff7a5c'>Ohne sie kannst du nicht spielen.</font>",
      测灵根: 'Die Prüfung der Wurzel',
      '万物有灵，人各有根。': 'Alles hat einen Geist,',
      '灵根定仙途之始，': 'und jeder eine Wurzel.',
      '今日，请阁下一试。': 'Heute zeigt sich deine.',
      轻触指针: 'Tippe auf die Nadel',
      轻触继续: 'Tippe zum Weitergehen',
      心静则灵自现: 'Ein stilles Herz zeigt seinen Geist.',
      道友: 'Wanderer ',
      测出: ': ',
      废品灵根: 'brüchige Wurzel',
      凡品灵根: 'gewöhnliche Wurzel',
      下品灵根: 'geringe Wurzel',
      中品灵根: 'mittlere Wurzel',
      良品灵根: 'gute Wurzel',
      上品灵根: 'edle Wurzel',
      超品灵根: 'Himmlische Wurzel',
      '此生与修仙无缘!': ' der Weg ist verschlossen!',
      '修仙漫漫而远兮!': ' ein langer Weg!',
      '乃凡间难得一见!': ' selten!',
      '无数长老争收弟子!': ' die Ältesten streiten!',
      '百年不出修仙奇才!': ' alle hundert Jahre!',
      '千载难遇修仙天才!': 'Tausend Jahre schlief sie.\nJetzt erwacht sie.',
    },
    nick_name_lib_json: nickNames,
    // People are called the same in every language.
    'nick_name_lib_json@de_de': nickNames,
    useragree_json: agreements(agreement, privacy, ages),
    'useragree_json@de_de': agreements(agreementDe, privacyDe, agesDe),
    languages_json: [
      { type: 'en_us', desc: 'English', title: 'Language', label: 'Confirm' },
      { type: 'de_de', desc: 'Deutsch', title: 'Sprache', label: 'Weiter' },
    ],
  },
});
