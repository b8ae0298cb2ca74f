import {useShownSpan} from '@/backend/useShownSpan';

/** Reports how long a game takes until it is shown. */
export const useRenderSpan = (view: string): void => useShownSpan(`Render-${view}`);
