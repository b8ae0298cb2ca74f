import {FlatList, Keyboard, StyleSheet, View} from 'react-native';
import {GestureDetector, GestureHandlerRootView} from 'react-native-gesture-handler';
import Animated from 'react-native-reanimated';
import {ImageAssets} from '@/images/imageAssets';
import {useWindowSize} from '@/platform/device/windowSize';
import {useAppSelector} from '@/store/hooks';
import {selectNativeLanguageData, selectTargetLanguageData} from '@/store/selectors/languages';
import {selectLanguageCourses} from '@/store/slices/global';
import {getIsAppInChina} from '@/store/slices/localSettings';
import {ButtonLarge} from '@/ui/buttons/ButtonLarge';
import {PressableBase} from '@/ui/buttons/PressableBase';
import {InputFieldSearch} from '@/ui/inputs/InputFieldSearch';
import {ListOptionCommon, TWO_LINES} from '@/ui/lists/ListOptionCommon';
import {useModalBottomInsetStyle} from '@/ui/navigation/useModalBottomInsetStyle';
import {getPoliticallyCorrectFlag} from '@/ui/pictures/flags';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {ModalBase} from '@/ui/sheets/ModalBase';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {icon, radius, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {LanguageSearchNoMatch} from './LanguageSearchNoMatch';
import {useLanguageSelectorAnimation} from './useLanguageSelectorAnimation';
import {
  type NativeLanguageOption,
  useMatchesOnlyCourseLanguage,
  useNativeLanguageNoMatchTerm,
  useNativeLanguageOptions,
} from './useNativeLanguageOptions';

/** Lets the last rows scroll clear of the footer. */
const END_SPACE = 380;

/** The sheet with the languages that the learner may speak. */
export function LanguageSelectorLayout({
  isOpen,
  searchTerm,
  setSearchTerm,
  onPress,
  onButtonPress,
  onDismiss,
}: {
  isOpen: boolean;
  searchTerm: string;
  setSearchTerm: (term: string) => void;
  onPress: (option: NativeLanguageOption) => void;
  onButtonPress: () => void;
  onDismiss: () => void;
}) {
  const text = useText();
  const {background, common} = useTheme().colors;
  const {height} = useWindowSize();
  const footerStyle = useModalBottomInsetStyle();
  const isAppInChina = useAppSelector(getIsAppInChina);
  const nativeLanguage = useAppSelector(selectNativeLanguageData)?.langCode;
  const courses = useAppSelector(selectLanguageCourses);
  const {langCode: target = ''} = useAppSelector(selectTargetLanguageData);
  const others = Object.fromEntries(Object.entries(courses).filter(([code]) => code !== target));
  const options = useNativeLanguageOptions(others, searchTerm);
  const noMatchTerm = useNativeLanguageNoMatchTerm(courses, searchTerm);
  const isTargetWanted = useMatchesOnlyCourseLanguage(courses, target, options, searchTerm);
  const animation = useLanguageSelectorAnimation({isOpen, onDismiss});

  return (
    <ModalBase
      isOpen={isOpen}
      statusBarTranslucent
      navigationBarTranslucent
      onClose={animation.closeWithAnimation}
    >
      <GestureHandlerRootView style={{flex: 1, justifyContent: 'flex-end', overflow: 'hidden'}}>
        <Animated.View
          // Takes the first focus: a browser would scroll to the sheet while it is below the edge.
          tabIndex={-1}
          style={[
            StyleSheet.absoluteFill,
            {backgroundColor: common[900]},
            animation.animatedBackdropStyle,
          ]}
        />
        <Animated.View
          style={[
            {
              height: height * 0.9,
              overflow: 'hidden',
              borderTopLeftRadius: radius.xl,
              borderTopRightRadius: radius.xl,
              backgroundColor: common[50],
            },
            animation.animatedModalStyle,
          ]}
        >
          <GestureDetector gesture={animation.panGesture}>
            <View style={{paddingTop: spacing.sm}}>
              <View
                style={{
                  alignSelf: 'center',
                  width: 32,
                  height: 4,
                  borderRadius: radius.xs,
                  backgroundColor: background[100],
                }}
              />
              <View
                style={{flexDirection: 'row', alignItems: 'center', paddingHorizontal: spacing.sm}}
              >
                <PressableBase
                  testID="LanguageSelectorLayout.Close"
                  accessibilityRole="button"
                  accessibilityLabel="close language selector"
                  isFullWidth={false}
                  onPress={animation.closeWithAnimation}
                  style={{padding: spacing.base}}
                >
                  <ImageBase
                    source={ImageAssets.NEW_ICON_CLOSE}
                    alt="close language selector"
                    style={{width: icon.md, height: icon.md}}
                  />
                </PressableBase>
                <VUText
                  variant="title.sm"
                  color={common[700]}
                  accessibilityRole="header"
                  style={{flexShrink: 1}}
                >
                  {text('iSpeak_txt_title')}
                </VUText>
              </View>
              <InputFieldSearch
                testID="CourseSelector.SearchBar"
                placeHolderText={text('searchLanguages_txt_title')}
                placeHolderTextFocused={text('txt_search')}
                searchTerm={searchTerm}
                setSearchTerm={setSearchTerm}
              />
            </View>
          </GestureDetector>
          <FlatList
            data={options}
            keyExtractor={(_, index) => String(index)}
            keyboardShouldPersistTaps="handled"
            keyboardDismissMode="on-drag"
            contentContainerStyle={{paddingHorizontal: spacing.md, paddingBottom: END_SPACE}}
            ListEmptyComponent={
              <LanguageSearchNoMatch
                testID="LanguageSelector.NoMatch"
                searchTerm={noMatchTerm}
                learningLanguageName={isTargetWanted ? text(`target_txt_${target}`) : ''}
              />
            }
            renderItem={({item}) => (
              <ListOptionCommon
                testID={`LanguageSelectorLayout.ListOption.${item.langCode}`}
                layout={TWO_LINES}
                title={item.nativeLang}
                description={item.displayName}
                leftImage={getPoliticallyCorrectFlag(isAppInChina, item.langCode)}
                isSelected={item.langCode === nativeLanguage}
                itemInfo={item}
                onSelect={option => {
                  Keyboard.dismiss();
                  onPress(option);
                }}
              />
            )}
          />
        </Animated.View>
        <Animated.View
          style={[
            {
              position: 'absolute',
              right: 0,
              bottom: 0,
              left: 0,
              backgroundColor: common[50],
            },
            footerStyle,
            animation.animatedFooterStyle,
          ]}
        >
          <View style={{padding: spacing.md}}>
            <ButtonLarge
              variant="main"
              testID="LearnWithVantuScreen.ContinueButton"
              onPress={onButtonPress}
            >
              {text('btn_save')}
            </ButtonLarge>
          </View>
        </Animated.View>
      </GestureHandlerRootView>
    </ModalBase>
  );
}
