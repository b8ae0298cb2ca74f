import {z} from 'zod';

export const SCRIPT_SCHEMA_VERSION = 1;

const ScriptCellSchema = z.looseObject({
  id: z.string(),
  /** As it is written. */
  glyph: z.string(),
  romanization: z.string(),
  /** What it stands for inside a word. */
  soundInScript: z.string(),
  /** Where its recording lies; null when it has none. */
  audio: z.string().nullable(),
  toneClass: z.enum(['low', 'mid', 'high']).optional(),
});

const ScriptFileSchema = z.looseObject({
  schemaVersion: z.literal(SCRIPT_SCHEMA_VERSION),
  sections: z.array(
    z.looseObject({
      titleKey: z.string(),
      descriptionKey: z.string(),
      level: z.enum(['group', 'sub']),
      separated: z.boolean(),
      cells: z.array(ScriptCellSchema),
    }),
  ),
});

export type ScriptCell = z.infer<typeof ScriptCellSchema>;
/** The alphabet of a language. */
export type ScriptContentFile = z.infer<typeof ScriptFileSchema> & {
  /** Where an archive with all recordings lies. */
  audioBundle?: unknown;
};

export const scriptContentPath = (language: string) =>
  `vantu/content/scripts/${language}/script.json`;

/** Fails when this version of the app can't show the file. */
export function checkScriptFile(content: unknown, language: string): ScriptContentFile {
  const version = (content as {schemaVersion?: unknown} | null)?.schemaVersion;
  if (version !== SCRIPT_SCHEMA_VERSION) {
    throw new Error(`Unsupported script schemaVersion ${version} for ${language}`);
  }
  const damage = ScriptFileSchema.safeParse(content).error;
  if (damage) throw new Error(`Malformed script.json for ${language}`, {cause: damage});
  return content as ScriptContentFile;
}

/** Where the recordings lie, in the order of the letters. */
export const soundsOfScript = ({sections}: Pick<ScriptContentFile, 'sections'>): string[] =>
  sections.flatMap(({cells}) => cells.flatMap(({audio}) => audio || []));
