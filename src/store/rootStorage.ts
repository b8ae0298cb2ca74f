import {createTreeStorage} from '@/platform/storage/treeStorage';

/** Opening it takes longer than anything else at a start, so `index.ts` begins with it. */
export const rootStorage = createTreeStorage('root');
