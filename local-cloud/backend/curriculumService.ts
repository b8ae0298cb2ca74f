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
  service.get(
    'getCurriculum',
    z.object({targetLanguage: languageCode, nativeLanguage: languageCode}),
    ({body: {targetLanguage: target, nativeLanguage: native}}) => {
      const curriculum = JSON.parse(readFileSync(CURRICULUM_FILE, 'utf8')) as {levels: Level[]};
      const available = content.unitsOf({target, native}).map(String);
      const levels = curriculum.levels
        .map(level => ({...level, units: level.units.filter(unit => available.includes(unit))}))
        .filter(({units}) => units.length > 0);
      return {curriculum: {...curriculum, nativeLanguages: [native], levels}};
    },
  );
  // No lesson has a recipe of its own yet; the app then builds its usual steps.
  service.get('getLessonRecipes', z.object({}), () => ({schemaVersion: 1, recipes: {}}));
  // No language has a grammar workout yet.
  service.get('getGrammarGym', z.object({targetLanguage: languageCode}), () => null);
}
