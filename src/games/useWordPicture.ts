import type {ImageSourcePropType} from 'react-native';
import {documentDirectory, useFileUrl} from '@/platform/storage/files';

/** A word's picture: one of the app's, or for a unique course the path of a downloaded file. */
export function useWordPicture(
  picture: string | number | undefined,
  isUniqueCourse: boolean,
): ImageSourcePropType | undefined {
  const isFile = typeof picture === 'string' && isUniqueCourse;
  const fileUrl = useFileUrl(isFile ? `${documentDirectory}/${picture}` : undefined);
  if (typeof picture === 'number') return picture;
  const uri = isFile ? fileUrl : picture;
  return uri ? {uri} : undefined;
}
