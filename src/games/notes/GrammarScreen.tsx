import {View} from 'react-native';
import type {GrammarStepContext} from '@/exercise/contract';
import {GameType} from '@/exercise/frame/bottomKinds';
import {GamesBottomContainer} from '@/exercise/frame/GamesBottomContainer';
import {PageDots} from '@/exercise/frame/PageDots';
import {useRenderSpan} from '@/games/useRenderSpan';
import {RESULT_MODE} from '@/lib/constants';
import type {WordpressNote} from '@/store/slices/grammarAndCulture';
import {useText} from '@/ui/texts/useLabels';
import {NotePage} from './NotePage';

type GrammarScreenProps = Pick<
  GrammarStepContext,
  'currentGameIndex' | 'onPressErrorReportIcons' | 'setCurrentGameIndex' | 'setResultMode'
> & {gameContentArray: readonly WordpressNote[]};

/** Turns the grammar pages of a unit. It stays in its place while the runner's index follows. */
export function GrammarScreen({
  gameContentArray: pages,
  currentGameIndex,
  onPressErrorReportIcons,
  setCurrentGameIndex,
  setResultMode,
}: GrammarScreenProps) {
  const text = useText();
  useRenderSpan('GrammarScreen');
  const page = pages[currentGameIndex];
  if (!page) return null;

  const isLastPage = currentGameIndex === pages.length - 1;
  const showNext = () => {
    setCurrentGameIndex(currentGameIndex + 1);
    if (isLastPage) setResultMode(RESULT_MODE.GRAMMAR_LESSON_COMPLETED);
  };
  return (
    <View testID="GrammarScreen.Container" style={{flex: 1}}>
      <NotePage
        key={page.slug}
        html={page.html ?? ''}
        slug={page.slug}
        setIsErrorReportModalVisible={onPressErrorReportIcons}
      />
      <GamesBottomContainer
        gameType={GameType.GRAMMAR}
        buttonText={text('btt_done')}
        grammarProps={{
          firstPage: currentGameIndex === 0,
          lessonCompleted: isLastPage,
          previousSlide: () => setCurrentGameIndex(currentGameIndex - 1),
          nextSlide: showNext,
          generateDotViews: () => <PageDots count={pages.length} shown={currentGameIndex} />,
        }}
      />
    </View>
  );
}
