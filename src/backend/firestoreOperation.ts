export const FIRE_STORE_OPERATION = Object.freeze({
  CREATE: 'create',
  DELETE: 'delete',
  DELETE_FIELD: 'delete_field',
  NO_OPERATION: 'no_op',
  READ: 'read',
  SET: 'set',
  SET_WITH_MERGE: 'set_with_merge',
  UPDATE: 'update',
} as const);

/** One operation on a document as plain data, so that it can wait in the store for a connection. */
export type FirestoreOperation = {
  operation: (typeof FIRE_STORE_OPERATION)[keyof typeof FIRE_STORE_OPERATION];
  /** For example `users/<uid>/languageProgress/<language>`. */
  docPath: string;
  /** What create, set, set_with_merge and update write. */
  data?: Record<string, unknown>;
  /** The field that delete_field removes. */
  dataPath?: string;
  /** The fields that read returns; none means the whole document. */
  propertiesPath?: string[];
};
