import {FlatList, Keyboard} from 'react-native';
import {flagImages} from '@/images/flagImages';
import type {LanguageCourse} from '@/store/slices/global';
import {ListOptionCommon} from '@/ui/lists/ListOptionCommon';
import {spacing} from '@/ui/theme/tokens';
import {LanguageSearchNoMatch} from './LanguageSearchNoMatch';

export type CourseItem = LanguageCourse & {langCode: string; isSelected: boolean; title: string};

/** Lets the last rows scroll clear of the button that floats over the list. */
const END_SPACE = 450;

export function CourseSelectorList({
  courseData,
  noMatchTerm,
  ownLanguageName,
  onCourseItemPress,
}: {
  courseData: readonly CourseItem[];
  noMatchTerm: string;
  ownLanguageName: string;
  onCourseItemPress: (course: CourseItem) => void;
}) {
  return (
    <FlatList
      data={courseData}
      keyExtractor={({langCode, indexLang}) => `${langCode}_${indexLang}`}
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode="on-drag"
      contentContainerStyle={{paddingHorizontal: spacing.md, paddingBottom: END_SPACE}}
      ListEmptyComponent={
        <LanguageSearchNoMatch
          testID="CourseSelector.NoMatch"
          searchTerm={noMatchTerm}
          ownLanguageName={ownLanguageName}
        />
      }
      renderItem={({item}) => (
        <ListOptionCommon
          testID={`ListOption-${item.langCode}`}
          title={item.title}
          leftImage={flagImages[item.langCode]}
          isSelected={item.isSelected}
          itemInfo={item}
          onSelect={course => {
            Keyboard.dismiss();
            onCourseItemPress(course);
          }}
        />
      )}
    />
  );
}
