import {View} from 'react-native';
import type {GrammarStepContext} from '@/exercise/contract';
import {GameType} from '@/exercise/frame/bottomKinds';
import {GamesBottomContainer} from '@/exercise/frame/GamesBottomContainer';
import {useRenderSpan} from '@/games/useRenderSpan';
import {RESULT_MODE} from '@/lib/constants';
import type {WordpressNote} from '@/store/slices/grammarAndCulture';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {icon, radius, spacing} from '@/ui/theme/tokens';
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
        html={page.html}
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
          generateDotViews: () => <PageDots pages={pages} shown={page} />,
        }}
      />
    </View>
  );
}

function PageDots({pages, shown}: {pages: readonly WordpressNote[]; shown: WordpressNote}) {
  const {background, primary} = useTheme().colors;
  return pages.map(page => (
    <View
      key={page.slug}
      style={{
        width: icon.xs,
        height: icon.xs,
        marginHorizontal: spacing.xs,
        borderRadius: radius.round,
        backgroundColor: page === shown ? primary[500] : background[100],
      }}
    />
  ));
}
