import {createKeyValue} from '@/platform/storage/keyValue';

/** Outlives the learner's data: "user" holds the id of whoever logged out last. */
export const localStorage = createKeyValue('localStorage');
