import {useState} from 'react';
import {KeyboardAvoidingView, View} from 'react-native';
import {flagImages} from '@/images/flagImages';
import {useAppSelector} from '@/store/hooks';
import {selectNativeLanguageData} from '@/store/selectors/languages';
import {InputFieldSearch} from '@/ui/inputs/InputFieldSearch';
import {ListOptionCommon} from '@/ui/lists/ListOptionCommon';
import {useText} from '@/ui/texts/useLabels';
import {spacing} from '@/ui/theme/tokens';
import {LabelLarge} from '@/ui/typography/LabelLarge';
import {type CourseItem, CourseSelectorList} from './CourseList';
import {useCourseData} from './useCourseData';

type CourseSelectorLayoutProps = {
  isOnboarding: boolean;
  /** The learner wants to speak another language. */
  onPress: () => void;
  onCourseItemPress: (course: CourseItem) => void;
};

/** The courses, with a search and, for those who have one already, the language that they speak. */
export function CourseSelectorLayout({
  isOnboarding,
  onPress,
  onCourseItemPress,
}: CourseSelectorLayoutProps) {
  const text = useText();
  const nativeLanguage = useAppSelector(selectNativeLanguageData)?.langCode ?? '';
  const [searchTerm, setSearchTerm] = useState('');
  return (
    <>
      <CourseSelectorHeader
        headerText={text('iSpeak_txt_title')}
        courseSelectorText={text('chooseCourse_txt_i_want_to_learn')}
        language={{
          flagIcon: flagImages[nativeLanguage],
          name: text(`target_txt_${nativeLanguage}`),
        }}
        isOnboarding={isOnboarding}
        onPress={onPress}
      />
      <InputFieldSearch
        testID="CourseSelector.SearchBar"
        placeHolderText={text('searchLanguages_txt_title')}
        placeHolderTextFocused={text('txt_search')}
        searchTerm={searchTerm}
        setSearchTerm={setSearchTerm}
      />
      <KeyboardAvoidingView behavior="padding" style={{flex: 1}}>
        <CourseSelectorList {...useCourseData(searchTerm)} onCourseItemPress={onCourseItemPress} />
      </KeyboardAvoidingView>
    </>
  );
}

type CourseSelectorHeaderProps = {
  headerText: string;
  courseSelectorText: string;
  /** The one that the learner speaks. */
  language: {flagIcon?: number; name: string};
  isOnboarding: boolean;
  onPress: () => void;
};

function CourseSelectorHeader({
  headerText,
  courseSelectorText,
  language,
  isOnboarding,
  onPress,
}: CourseSelectorHeaderProps) {
  return (
    <View style={{paddingHorizontal: spacing.md, paddingTop: spacing.sm}}>
      {isOnboarding ? null : (
        <>
          <LabelLarge label={headerText} />
          <ListOptionCommon
            testID="CourseSelectorHeader.NativeLanguage"
            title={language.name}
            leftImage={language.flagIcon}
            isShowTrailing
            onSelect={onPress}
          />
        </>
      )}
      <LabelLarge label={courseSelectorText} testID="CourseSelector.IWantToLearnLabel" />
    </View>
  );
}
