import Svg, {Path} from 'react-native-svg';
import {
  IC_BOOK_CLOSED,
  IC_EXAM_FILL,
  IC_FLASHCARDS_FILL,
  IC_GRAMMAR_EXERCISE_FILL,
  IC_GRAMMAR_FILL,
  IC_SPEAKING_FILL,
  IC_TUTOR_FILL,
  IC_WEB_FILL,
  IC_WRITING_FILL,
} from '@/curriculum/tiles/pathTiles';

export const BLOCK_ICON_SIZE = 40;

// Holes run against the direction of the shape around them.
const BOOK = [
  'M14 5h16a3 3 0 0 1 3 3v24a3 3 0 0 1-3 3H13a6 6 0 0 1-6-6V12a7 7 0 0 1 7-7ZM15 11v3h12v-3ZM15 17.5v3h8v-3ZM13 27a2.5 2.5 0 0 0 0 5h17v-5Z',
];
const DRAWINGS: Readonly<Record<string, readonly string[]>> = {
  [IC_BOOK_CLOSED]: BOOK,
  [IC_EXAM_FILL]: [
    'M11 4h11v8a3 3 0 0 0 3 3h8v4.6A9.5 9.5 0 0 0 20.6 36H11a4 4 0 0 1-4-4V8a4 4 0 0 1 4-4ZM24.5 4.6 32.4 12.5H25.5a1 1 0 0 1-1-1ZM27 36.5l-4.6-4.6 2.3-2.3 2.3 2.3 6.2-6.2 2.3 2.3Z',
  ],
  [IC_FLASHCARDS_FILL]: [
    'M9.2 10.4 21.8 5a3 3 0 0 1 4 1.6l.6 1.4H16a5 5 0 0 0-5 5v13.5L7.6 14.4a3 3 0 0 1 1.6-4Z',
    'M17 11h13a3 3 0 0 1 3 3v18a3 3 0 0 1-3 3H17a3 3 0 0 1-3-3V14a3 3 0 0 1 3-3Z',
  ],
  [IC_GRAMMAR_EXERCISE_FILL]: [
    'M11 9.5a3.5 3.5 0 1 1 0 7 3.5 3.5 0 0 1 0-7ZM11 23.5a3.5 3.5 0 1 1 0 7 3.5 3.5 0 0 1 0-7ZM27.5 5 18 21.5h6.5L22 35l11-17.5h-7Z',
  ],
  [IC_GRAMMAR_FILL]: [
    'M20 7a4.5 4.5 0 1 1 0 9 4.5 4.5 0 0 1 0-9ZM20 21a4.7 4.7 0 0 1 4.7 4.9c0 4-2.6 7-6.9 8.6a1.4 1.4 0 0 1-1.3-2.4c1.6-1 2.6-2 3-3.2A4 4 0 0 1 15.5 25 4.5 4.5 0 0 1 20 21Z',
  ],
  [IC_SPEAKING_FILL]: [
    'M20 4a6 6 0 0 1 6 6v9a6 6 0 0 1-12 0v-9a6 6 0 0 1 6-6Z',
    'M9 18a1.5 1.5 0 0 1 1.5 1.5 9.5 9.5 0 0 0 19 0 1.5 1.5 0 0 1 3 0 12.5 12.5 0 0 1-11 12.4V34H26a1.5 1.5 0 0 1 0 3H14a1.5 1.5 0 0 1 0-3h4.5v-2.1a12.5 12.5 0 0 1-11-12.4A1.5 1.5 0 0 1 9 18Z',
  ],
  [IC_TUTOR_FILL]: [
    'M18 12.5h2.2A11 11 0 0 0 30 21.4h1.6a10.5 10.5 0 0 1-10.2 12.1H18a11 11 0 0 1-4.4-.9L7.6 35a1 1 0 0 1-1.3-1.3l1.9-4.9A10.5 10.5 0 0 1 18 12.5Z',
    'M29.5 4c.9 4.6 2.4 6.1 7 7-4.6.9-6.1 2.4-7 7-.9-4.6-2.4-6.1-7-7 4.6-.9 6.1-2.4 7-7Z',
  ],
  [IC_WEB_FILL]: [
    'M20 5A5.6 15 0 0 0 14.9 13.6H25.1A5.6 15 0 0 0 20 5Z',
    'M23.1 6.4A7.4 15 0 0 1 26.7 13.6H33.6A15 15 0 0 0 26.3 6.4Z',
    'M16.9 6.4A7.4 15 0 0 0 13.3 13.6H6.4A15 15 0 0 1 13.7 6.4Z',
    'M14.7 15.4A5.6 15 0 0 0 14.7 24.6H25.3A5.6 15 0 0 0 25.3 15.4Z',
    'M27 15.4A7.4 15 0 0 1 27 24.6H34.3A15 15 0 0 0 34.3 15.4Z',
    'M13 15.4A7.4 15 0 0 0 13 24.6H5.7A15 15 0 0 1 5.7 15.4Z',
    'M14.9 26.4A5.6 15 0 0 0 20 35H20A5.6 15 0 0 0 25.1 26.4Z',
    'M26.7 26.4A7.4 15 0 0 1 23.1 33.6H26.3A15 15 0 0 0 33.6 26.4Z',
    'M13.3 26.4A7.4 15 0 0 0 16.9 33.6H13.7A15 15 0 0 1 6.4 26.4Z',
  ],
  [IC_WRITING_FILL]: [
    'M28.6 5.2a3 3 0 0 1 4.2 0l2 2a3 3 0 0 1 0 4.2L17.6 28.6l-7.4 2a.8.8 0 0 1-1-1l2.2-7.2ZM7 33h26a1.5 1.5 0 0 1 0 3H7a1.5 1.5 0 0 1 0-3Z',
  ],
};

/** The outline of an icon; an unknown name gives the book. */
export const getIconOutline = (icon = ''): string => (DRAWINGS[icon] ?? BOOK).join('');

type DrawingProps = {fill: string};

export const IcBookClosed = ({fill}: DrawingProps) => (
  <BlockIcon icon={IC_BOOK_CLOSED} colorFill={fill} />
);
export const IcExamFill = ({fill}: DrawingProps) => (
  <BlockIcon icon={IC_EXAM_FILL} colorFill={fill} />
);
export const IcFlashcardsFill = ({fill}: DrawingProps) => (
  <BlockIcon icon={IC_FLASHCARDS_FILL} colorFill={fill} />
);
export const IcGrammarExerciseFill = ({fill}: DrawingProps) => (
  <BlockIcon icon={IC_GRAMMAR_EXERCISE_FILL} colorFill={fill} />
);
export const IcGrammarFill = ({fill}: DrawingProps) => (
  <BlockIcon icon={IC_GRAMMAR_FILL} colorFill={fill} />
);
export const IcSpeakingFill = ({fill}: DrawingProps) => (
  <BlockIcon icon={IC_SPEAKING_FILL} colorFill={fill} />
);
export const IcTutorFill = ({fill}: DrawingProps) => (
  <BlockIcon icon={IC_TUTOR_FILL} colorFill={fill} />
);
export const IcWebFill = ({fill}: DrawingProps) => (
  <BlockIcon icon={IC_WEB_FILL} colorFill={fill} />
);
export const IcWritingFill = ({fill}: DrawingProps) => (
  <BlockIcon icon={IC_WRITING_FILL} colorFill={fill} />
);

/** What a tile of the path leads to, in one colour. */
export function BlockIcon({icon, colorFill}: {icon?: string; colorFill: string}) {
  const size = BLOCK_ICON_SIZE;
  return (
    <Svg width={size} height={size} viewBox={`0 0 ${size} ${size}`} fill="none" aria-hidden>
      <Path d={getIconOutline(icon)} fill={colorFill} />
    </Svg>
  );
}
