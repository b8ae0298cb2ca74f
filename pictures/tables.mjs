/** The pictures that are looked up by a key: a unit's number, a language, a slide. */
import {custom} from './lib/custom.mjs';
import {cover, cutout, emoji, flag, picture, scene, vantu, zuli} from './lib/kinds.mjs';

const COLOURS = ['yellow', 'blue', 'green', 'pink', 'violet', 'orange', 'teal'];
const colour = number => COLOURS[number % COLOURS.length];
const twoDigits = number => String(number).padStart(2, '0');

/** Each run of units begins at the number before it. */
const UNITS = numbered({
  1: '👋💬 🍜🥭 🚆🗺️ 👩‍🏫😊 🐘🌳 🏠🔑 ⏰☀️ 🛍️💳 🌦️☂️ 🔍📦 🏨📍 🚕🚦 🏢🔧 👕👟 🛒🍅 🍽️🍜 👜💍 💪👀 🎨🖌️ 🕗📅 🎄🌸 ⚽🏆 🎸🎵 🎬🍿 ✈️🎫 🛎️🛏️ 😊💛 👭💬 🏫📚 🏬🚌 🏔️🥾 🍎🥕 🧹🧺 💐💖 💒🥂 🎭💡 💵💳 🍲🥕 🖥️🖱️ 📱💬 💼📈 🤝📎 📰🎙️ 🌍♻️ 🔬🧪 🏛️📜 🖼️🗿 🧘🍎 🩺💊 🚀🌟 ⚖️📜 🏘️🤝',
  61: '👋😊 💬🌟 🙏💛 ❓💬 🎒🔑 🪥☕ 🎈📏 👍👎 📅✏️ ☕💬',
  73: '🏡🌷 🧺🍉 🍢🌶️ 🚌🎫 🙋❓ 🏮🎉 🎎🪔 🍲👵',
  111: '📮✅ 📅⏰ 🧭🗺️ 🧾🍔 🏠🔑 🗂️☕ ✉️✏️ 📊💬 📞💬 💻📦 📦🧾 🚒📮 🚗🚦 🐶🦴 🌻🪴',
  211: '💭👍 💡💬 📖🐉 📸💛 🏆🎯 📚🔖 📷🌄 👗👠 👟💪 🥗🥑 💖🤝 🍼🧸 🤲🌱 🌍🧳 🛶⛺',
  303: '🏛️🗳️ 📈💰 🤔💡 🛕🕯️ 📖🖋️ 🪐🚀 🌋🌪️ 💡⚙️',
});

const DIALOGUES = numbered({
  1: '👋😊 🙋💬 🗺️📍 ☕🍰 🏨🔑 🍽️🍜 👗🛍️ 👜💍 💵🍜 💼📞 🏀🎾 🎸🎶 🔍📦 🚕📍 🏢🔧 ⏰📅 🍳🧂 🍲🥕 💐💖 🩺💊',
});

/** Splits "👋💬 🍜🥭" into pairs of emoji by number. */
function numbered(runs) {
  const segmenter = new Intl.Segmenter('en', {granularity: 'grapheme'});
  return Object.fromEntries(
    Object.entries(runs).flatMap(([first, row]) =>
      row
        .split(' ')
        .map((pair, index) => [
          Number(first) + index,
          [...segmenter.segment(pair)].map(({segment}) => segment),
        ]),
    ),
  );
}

const isBetween =
  (first, last) =>
  ([unit]) =>
    Number(unit) >= first && Number(unit) <= last;

const units = Object.entries(UNITS);

export const unitCoverImages = {
  0: ['units/unique-course-unit01.png', cover('orange', [vantu('waving'), '⭐', '💛'])],
  ...Object.fromEntries(
    units
      .filter(isBetween(1, 52))
      .map(([unit, shown]) => [
        unit,
        [`units/unit${twoDigits(unit)}.png`, cover(colour(unit), shown)],
      ]),
  ),
};

export const transparentUnitCoverImages = Object.fromEntries(
  units
    .filter(([unit]) => unit !== '51' && unit !== '52')
    .map(([unit, shown]) => [
      unit,
      [`units/transparent/unit${twoDigits(unit)}.png`, cutout(shown)],
    ]),
);

export const dialogueCoverImages = Object.fromEntries(
  Object.entries(DIALOGUES).map(([number, shown]) => [
    number,
    [`units/chat${twoDigits(number)}.png`, cover(colour(Number(number) + 3), shown)],
  ]),
);

/** Zuli stands beside the unit's theme. */
export const tutorImages = Object.fromEntries(
  units
    .filter(isBetween(1, 19))
    .map(([unit, [main]]) => [
      unit,
      [
        `tutor/aitutor${twoDigits(unit)}.png`,
        cover(colour(Number(unit) + 4), [main, zuli('happy')]),
      ],
    ]),
);

const SLIDE = {width: 280, height: 144};
const SHARED = {width: 176, height: 120, corner: 0};

export const vantuWrappedImages = {
  cardHole: [
    'vantuWrapped/card-hole.png',
    picture(
      24,
      24,
      '<circle cx="12" cy="12" r="11" fill="#E0E7EB" stroke="#C2CED6" stroke-width="2"/>',
    ),
  ],
  course: [
    'vantuWrapped/illustration-course.png',
    scene('green', vantu('happy', {wears: '🎓'}), ['🗺️', '🏁'], SLIDE),
  ],
  crowns: [
    'vantuWrapped/illustration-crowns.png',
    scene('violet', vantu('joyful', {wears: '👑'}), ['👑', '✨', '👑'], SLIDE),
  ],
  lessons: [
    'vantuWrapped/illustration-lessons.png',
    scene('blue', vantu('happy', {holds: '📖'}), ['📚', '✏️'], SLIDE),
  ],
  streak: [
    'vantuWrapped/illustration-streak.png',
    scene('orange', vantu('joyful'), ['🔥', '🔥', '📅'], SLIDE),
  ],
  words: [
    'vantuWrapped/illustration-words.png',
    scene('pink', zuli('joyful'), ['💬', '🔤', '💡'], SLIDE),
  ],
  icVantuWrapped2026: ['vantuWrapped/ic-vantuwrapped2026-48.png', emoji('🎁', 48)],
  icLessons: ['vantuWrapped/ic-lessons-24.png', emoji('📖', 32)],
  icWords: ['vantuWrapped/ic-words-24.png', emoji('💬', 32)],
  share2026End: ['vantuWrapped/share-2026-end.png', custom.year('2026', 245, 143)],
  shareProjector: ['vantuWrapped/share-projector.png', custom.standing(vantu('waving'), 126, 120)],
  shareSlideProjector: [
    'vantuWrapped/share-slideprojector-lg.png',
    custom.together('joyful', 'joyful', ['🎬', '🍿']),
  ],
};

const share = (name, palette, shown) => [
  `vantuWrapped/share-picture-${name}.png`,
  cover(palette, shown, SHARED),
];

export const vantuWrappedSharePictures = {
  course: share('course', 'green', [vantu('happy', {wears: '🎓'}), '🏁', '🗺️']),
  crowns: share('crowns', 'violet', [vantu('joyful', {wears: '👑'}), '👑', '✨']),
  lessons: share('lessons', 'blue', [vantu('happy', {holds: '📖'}), '✏️', '📚']),
  streak: share('streak', 'orange', [vantu('joyful'), '🔥', '📅']),
  words: share('words', 'pink', [zuli('joyful'), '💬', '🔤']),
};

/** Languages whose flag is not simply "lang-" and the code. */
const FLAGS = {
  hil: 'ph',
  in: 'id',
  nan: 'tw',
  pu: 'lang-pa',
  yue: 'hk',
  'zh-TW': 'tw',
};
const LANGUAGES =
  'af am ar az bg bn bs ca ceb cs da de el en es et fa fi fil fr ga gu he hi hil hr hu hy ig ilo in is it ja jv ka kk km kn ko lo lt lv mi mk ml mn mr ms my nan ne nl no pl ps pt pu ro ru sb si sk sl so sq sr su sv sw ta te th tr uk ur uz vi yo yue zh zh-TW';

export const flagImages = Object.fromEntries(
  LANGUAGES.split(' ').map(code => [
    code,
    [
      `courses/${code}.png`,
      code === 'sb' ? custom.sorbianFlag : flag(FLAGS[code] ?? `lang-${code}`),
    ],
  ]),
);
