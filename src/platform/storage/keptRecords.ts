import type {KeptRecords} from '../types';
import {createKeyValue} from './keyValue';
import {keepInText} from './recordsInText';
import {createKeyValueStoreAdapter} from './storageAdapter';

export type {KeptRecords};

/** The records stand as one text under the key. */
export const createKeptRecords = <Item extends {id: string}>(
  store: string,
  key: string,
): KeptRecords<Item> => keepInText(createKeyValueStoreAdapter(createKeyValue(store)), key);
