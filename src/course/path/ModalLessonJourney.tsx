import {View} from 'react-native';
import {LessonDescription, type LessonDescriptionProps} from './LessonDescription';

/** What the sheet says about a lesson before it starts. */
export const ModalLessonJourney = (props: LessonDescriptionProps) => (
  <View style={{width: '100%', alignItems: 'center'}}>
    <LessonDescription {...props} />
  </View>
);
