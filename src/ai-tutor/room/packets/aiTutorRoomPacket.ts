/*
 * Turns the bytes of room messages into typed packets, checked by zod schemas. Two readers share
 * the decoding: one for the course of a practice and the conversation, one for lines to say and
 * how the learner's words are written. Both give undefined for what they don't know, so the same
 * payload can be handed to either. Only the first one reports errors.
 */
import {z} from 'zod';
import {reportAITutorError} from '@/ai-tutor/reporting/reportAITutorError';

const practicePhrase = z.object({
  th: z.string(),
  ro: z.string(),
  en: z.string(),
  audio: z.string().optional(),
});
/**
 * A tuple fixes the length, so two or four entries fail, and the inferred type has exactly three
 * places.
 */
const three = <T extends z.ZodType>(entry: T) => z.tuple([entry, entry, entry]);
const via = z.enum(['tap', 'voice']);

const ROOM_PACKETS = [
  z.object({
    type: z.literal('practice_offered'),
    lesson_id: z.string(),
    scene_id: z.string(),
    title: z.string(),
    place: z.string(),
    goal: z.string(),
    steps: three(z.string()),
    phrases: three(practicePhrase),
    can_say_phrases: z.boolean().optional(),
  }),
  z.object({type: z.literal('practice_started'), lesson_id: z.string(), via}),
  z.object({type: z.literal('practice_declined'), lesson_id: z.string(), via}),
  z.object({type: z.literal('practice_step_done'), step: z.int().min(0).max(2)}),
  z.object({
    type: z.literal('practice_ended'),
    outcome: z.enum(['goal_reached', 'turn_limit', 'stopped']),
    steps_done: z.int().min(0).max(3),
  }),
  z.object({type: z.literal('conversation_ended')}),
  z.object({type: z.literal('stt_unavailable')}),
] as const;

const roomPacket = z.discriminatedUnion('type', ROOM_PACKETS);
/**
 * Taken from the schemas themselves, so a packet added above is known here too.
 */
const KNOWN_TYPES = ROOM_PACKETS.map(({shape}): string => shape.type.value);

/** What the tutor tells the app, besides talking. */
export type AITutorRoomPacket = z.infer<typeof roomPacket>;
export type PracticeOffer = Omit<Extract<AITutorRoomPacket, {type: 'practice_offered'}>, 'type'>;
/** The same words three times: in Thai, in Latin letters, in English. */
export type PracticePhrase = z.infer<typeof practicePhrase>;

/**
 * Throws when the text is no JSON, so callers need a try around it.
 */
const readJSON = (payload: Uint8Array): unknown => JSON.parse(new TextDecoder().decode(payload));

/** Gives nothing for packets of other kinds and those of another lesson. */
export function parseAITutorRoomPacket(
  payload: Uint8Array,
  lessonId?: string,
): AITutorRoomPacket | undefined {
  let value: unknown;
  try {
    value = readJSON(payload);
  } catch (error) {
    reportAITutorError(error, 'roomDataMessage', {lessonId});
    return;
  }
  const {success, data, error} = roomPacket.safeParse(value);
  if (success) {
    // Packets without a lesson_id, such as practice_step_done, pass for any lesson. Without a
    // lessonId to compare, no valid packet is held back.
    const isOfOtherLesson = lessonId && 'lesson_id' in data && data.lesson_id !== lessonId;
    return isOfOtherLesson ? undefined : data;
  }
  // The value can be any JSON, also null or a number, so the type is read with care.
  const type = (value as {type?: unknown} | null)?.type;
  // A known type that failed has wrong fields and is worth a report. Other types are dropped
  // silently, as another reader may want them.
  if (typeof type === 'string' && KNOWN_TYPES.includes(type)) {
    reportAITutorError(error, 'practicePacket', {lessonId});
  }
}

const teachPacket = z.discriminatedUnion('type', [
  z.object({
    type: z.literal('expected_line'),
    th: z.string().min(1),
    ro: z.string().min(1),
    en: z.string().optional(),
  }),
  z.object({type: z.literal('learner_ro'), ro: z.string().min(1)}),
]);

/** What the learner should say next, or how their last words are written in Latin letters. */
export type TeachPacket = z.infer<typeof teachPacket>;
export type ExpectedLine = Omit<Extract<TeachPacket, {type: 'expected_line'}>, 'type'>;

export function parseTeachPacket(payload: Uint8Array): TeachPacket | undefined {
  try {
    // safeParse doesn't throw on a mismatch; its data is then undefined.
    return teachPacket.safeParse(readJSON(payload)).data;
  } catch {
    // The reader of the room's packets reports it.
  }
}
