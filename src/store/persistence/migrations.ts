import type {Migrations} from './migrate';

// PENDING
export const migrations: Migrations = {69: {}};
