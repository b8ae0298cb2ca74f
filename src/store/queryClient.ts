import {QueryClient} from '@tanstack/react-query';

/** Answers of the backend that nobody needs offline; everything else lives in the store. */
export const queryClient = new QueryClient({defaultOptions: {queries: {retry: 3}}});
