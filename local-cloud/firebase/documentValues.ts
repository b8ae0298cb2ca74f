/*
 * Translates between plain JSON and the protocol's typed values, in which the single key names the
 * type. `encode` and `decode` call themselves for lists and go through `encodeFields` and
 * `decodeFields` for nested objects.
 */
import type {Json, JsonObject} from '../data/documents';

/** A value as the document database's protocol writes it: with its type as the key. */
type ProtocolValue = {[type: string]: unknown};
export type ProtocolFields = {[name: string]: ProtocolValue};

export function encodeFields(data: JsonObject): ProtocolFields {
  return Object.fromEntries(Object.entries(data).map(([name, value]) => [name, encode(value)]));
}

export function decodeFields(fields: ProtocolFields | undefined): JsonObject {
  return Object.fromEntries(
    Object.entries(fields ?? {}).map(([name, value]) => [name, decode(value)]),
  );
}

function encode(value: Json): ProtocolValue {
  if (value === null) return {nullValue: null};
  if (typeof value === 'boolean') return {booleanValue: value};
  if (typeof value === 'string') return {stringValue: value};
  if (typeof value === 'number') {
    // Whole numbers travel as text: 3 becomes {integerValue: '3'}, while 0.5 becomes {doubleValue:
    // 0.5}. Integers beyond the safe range go as doubles.
    return Number.isSafeInteger(value) ? {integerValue: String(value)} : {doubleValue: value};
  }
  if (Array.isArray(value)) return {arrayValue: {values: value.map(encode)}};
  return {mapValue: {fields: encodeFields(value)}};
}

/** Only what JSON can hold: nothing else is ever written by the app. */
function decode(value: ProtocolValue): Json {
  // Only the first key counts; an empty object has none and ends in the default case.
  const [type, content] = Object.entries(value)[0] ?? [];
  switch (type) {
    case 'nullValue':
      return null;
    case 'booleanValue':
    case 'stringValue':
      return content as Json;
    case 'integerValue':
    case 'doubleValue':
      // Takes integers sent as text as well as doubles sent as numbers.
      return Number(content);
    case 'arrayValue':
      // An empty list may come without `values`, just as an empty map may come without `fields`.
      return ((content as {values?: ProtocolValue[]}).values ?? []).map(decode);
    case 'mapValue':
      return decodeFields((content as {fields?: ProtocolFields}).fields);
    default:
      throw new TypeError(`Values of the kind ${type} are not supported`);
  }
}
