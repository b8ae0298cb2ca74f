import {isPlainRecord} from '@/lib/isPlainRecord';

/** A part of a stored tree whose layout an older version of the app decided. */
export type Tree = Record<string, unknown>;

export const isList = (value: unknown): value is unknown[] => Array.isArray(value);
export const isText = (value: unknown): value is string => typeof value === 'string';
export const isBoolean = (value: unknown): value is boolean => typeof value === 'boolean';
export const isNumber = (value: unknown): value is number => typeof value === 'number';
export const isDefined = (value: unknown): boolean => value !== undefined;
export const isPresent = (value: unknown): boolean => value !== undefined && value !== null;

type Test = (value: unknown) => boolean;

const copy = <Value>(value: Value): Value => {
  if (isList(value)) {
    return [...value] as Value;
  }
  return isPlainRecord(value) ? {...value} : value;
};

/** A copy of the value, one level deep, when it passes the test. */
export const copyIf = <Value>(
  test: (value: unknown) => value is Value,
  value: unknown,
): Value | undefined => (test(value) ? copy(value) : undefined);

/** Those of the named fields whose value passes the test, copied one level deep. */
export const pickIf = (test: Test, from: unknown, fields: readonly string[]): Tree =>
  isPlainRecord(from)
    ? Object.fromEntries(
        fields
          .filter(field => field in from && test(from[field]))
          .map(field => [field, copy(from[field])]),
      )
    : {};

export const omit = (from: unknown, fields: readonly string[]): Tree =>
  isPlainRecord(from)
    ? Object.fromEntries(Object.entries(from).filter(([field]) => !fields.includes(field)))
    : {};
