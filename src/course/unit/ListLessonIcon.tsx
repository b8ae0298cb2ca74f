import type {ImageSourcePropType} from 'react-native';
import {ImageBase} from '@/ui/pictures/ImageBase';

const SIZE = {width: 80, height: 80};

export const ListLessonIcon = ({source, alt}: {source: ImageSourcePropType; alt: string}) => (
  <ImageBase source={source} alt={alt} resizeMode="contain" style={SIZE} />
);
