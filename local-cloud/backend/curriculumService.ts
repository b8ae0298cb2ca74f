import {readFileSync} from 'node:fs';
import {join} from 'node:path';
import {z} from 'zod';
import type {CourseContent} from '../content/courseContent';
import {languageCode} from '../learners/languageCode';
import type {Service} from './service';

const CURRICULUM_FILE = join(__dirname, '../curriculum.json');

interface Level {
  id: string;
  labelKey: string;
  units: string[];
}

export function serveCurriculum(service: Service, content: CourseContent): void {
  const readCurriculum = (target: string, native: string) => {
    const curriculum = JSON.parse(readFileSync(CURRICULUM_FILE, 'utf8')) as {levels: Level[]};
    const available = content.unitsOf({target, native}).map(String);
    const levels = curriculum.levels
      .map(level => ({...level, units: level.units.filter(unit => available.includes(unit))}))
      .filter(({units}) => units.length > 0);
    return {...curriculum, nativeLanguages: [native], levels};
  };
  service.get(
    'getCurriculum',
    z.object({targetLanguage: languageCode, nativeLanguage: languageCode}),
    ({body: {targetLanguage, nativeLanguage}}) => ({
      curriculum: readCurriculum(targetLanguage, nativeLanguage),
    }),
  );
  // No lesson has a recipe of its own yet; the app then builds its usual steps.
  service.get('getLessonRecipes', z.object({}), () => ({schemaVersion: 1, recipes: {}}));
  service.get(
    'getGrammarGym',
    z.object({targetLanguage: languageCode}),
    ({body: {targetLanguage}}) => {
      const file = content.grammarGym(targetLanguage);
      if (!file) return null;
      // The app looks for a gym by the place of its unit on the path of those who can read it.
      const path = readCurriculum(targetLanguage, 'en').levels.flatMap(({units}) => units);
      const gyms = file.gyms
        .map(gym => ({...gym, unit: path.indexOf(String(gym.unit)) + 1}))
        .filter(({unit}) => unit > 0);
      return {...file, gyms};
    },
  );
}
