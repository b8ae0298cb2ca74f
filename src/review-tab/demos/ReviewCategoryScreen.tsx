import {useNavigation} from '@react-navigation/native';
import {useState} from 'react';
import {View} from 'react-native';
import {ConversationGame} from '@/games/conversation/ConversationGame';
import {FlashcardGame} from '@/games/flashcard/FlashcardGame';
import {ImageAssets} from '@/images/imageAssets';
import {GAME_TYPES} from '@/lib/gameTypes';
import {NavigationBar} from '@/motivation/top-bar/NavigationBar';
import {VUButton} from '@/ui/buttons/VUButton';
import {VUSafeContainerView} from '@/ui/navigation/VUSafeContainerView';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';

const NO_LESSON = {lesson: '', unit: ''};

/** Shows two games of the lessons without any content. Only a link leads here. */
export function ReviewCategoryScreen() {
  const navigation = useNavigation();
  const {common} = useTheme().colors;
  const [page, setPage] = useState(0);
  const [isTranslationEnabled, setIsTranslationEnabled] = useState(true);
  return (
    <VUSafeContainerView testID="ReviewCategoryScene">
      <NavigationBar
        title="Dialogue"
        isHidePoints
        isProfileIconHidden
        onBackButtonPress={() => navigation.goBack()}
      />
      <View style={{flex: 1}}>
        {page === 0 ? (
          <>
            <ConversationGame
              mode={GAME_TYPES.ANIMATION}
              currentGameData={NO_LESSON}
              isTranslationEnabled={isTranslationEnabled}
              setIsTranslationEnabled={setIsTranslationEnabled}
            />
            <View style={{gap: spacing.sm, padding: spacing.md}}>
              <VUButton image={ImageAssets.ICON_SMALL_REPLAY} imageColor={common[900]}>
                Replay
              </VUButton>
              <VUButton image={ImageAssets.ICON_SMALL_TRANSLATE} imageColor={common[900]}>
                Translate
              </VUButton>
            </View>
          </>
        ) : null}
        {page === 1 ? (
          <FlashcardGame gameIndex={0} currentGameData={NO_LESSON} onFlagIconPress={() => {}} />
        ) : null}
      </View>
      <View style={{flexDirection: 'row', gap: spacing.sm, padding: spacing.md}}>
        <View style={{flex: 1}}>
          <VUButton onPress={() => setPage(page - 1)}>← Back</VUButton>
        </View>
        <View style={{flex: 1}}>
          <VUButton onPress={() => setPage(page + 1)}>Next →</VUButton>
        </View>
      </View>
    </VUSafeContainerView>
  );
}
