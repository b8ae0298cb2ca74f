const NAMES: Readonly<Record<string, string>> = {
  '01': 'lesson',
  '02': 'lesson',
  '03': 'lesson',
  '04': 'lesson',
  '5': 'speaking_lesson',
  '6': 'writing_lesson',
  '7': 'exam',
  '8': 'grammar',
  '9': 'culture_note',
};

/** The kind of a lesson as analytics call it, by its code and by how it ended. */
export function getLessonName(lessonCode: string | null | undefined, mode?: string): string | null {
  if (mode === 'chatbot') return 'chatbot';
  if (mode === 'trial') return 'tutorial_lesson';
  return NAMES[lessonCode ?? ''] ?? null;
}
