import {View} from 'react-native';
import {BottomStrip} from '@/exercise/frame/BottomStrip';
import {PageDots} from '@/exercise/frame/PageDots';
import {ImageAssets} from '@/images/imageAssets';
import {ButtonSmall} from '@/ui/buttons/ButtonSmall';
import {IconButton} from '@/ui/buttons/IconButton';
import {useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {icon, radius, spacing} from '@/ui/theme/tokens';

type BottomNavPaginationConversationProps = {
  /** From 0. */
  page: number;
  pageCount: number;
  setPage: (page: number) => void;
  isPlaying: boolean;
  setIsPlaying: (isPlaying: boolean) => void;
  /** Leads back from the last page. */
  goToDetailScene: () => void;
};

/** Plays the dialogue and turns the pages. */
export function BottomNavPaginationConversation({
  page,
  pageCount,
  setPage,
  isPlaying,
  setIsPlaying,
  goToDetailScene,
}: BottomNavPaginationConversationProps) {
  const text = useText();
  const {background} = useTheme().colors;
  const isFirst = page === 0;
  const isLast = page >= pageCount - 1;
  return (
    <BottomStrip style={{paddingHorizontal: spacing.sm, paddingTop: spacing.base}}>
      <DialogueTopButton isPlaying={isPlaying} onPlayPress={() => setIsPlaying(!isPlaying)} />
      <View
        style={{
          flexDirection: 'row',
          alignItems: 'center',
          justifyContent: 'space-between',
          minHeight: 56,
        }}
      >
        <View style={{flex: 1, alignItems: 'flex-start'}}>
          <IconButton
            testID="BottomNavPaginationConversation.Previous"
            image={ImageAssets.ICON_ARROW_RIGHT}
            alt="left arrow"
            color={isFirst ? background[100] : undefined}
            style={{transform: [{scaleX: -1}]}}
            onPress={() => setPage(Math.max(0, page - 1))}
          />
        </View>
        <View style={{flexDirection: 'row'}}>
          <PageDots count={pageCount} shown={page} />
        </View>
        <View style={{flex: 1, alignItems: 'flex-end'}}>
          {isLast ? (
            <ButtonSmall
              testID="BottomNavPaginationConversation.Done"
              variant="main"
              onPress={goToDetailScene}
            >
              {text('btt_done')}
            </ButtonSmall>
          ) : (
            <IconButton
              testID="BottomNavPaginationConversation.next"
              image={ImageAssets.ICON_ARROW_RIGHT}
              alt="right arrow"
              onPress={() => setPage(page + 1)}
            />
          )}
        </View>
      </View>
    </BottomStrip>
  );
}

export function DialogueTopButton({
  isPlaying,
  onPlayPress,
}: {
  isPlaying: boolean;
  onPlayPress: () => void;
}) {
  const {common, primary} = useTheme().colors;
  return (
    <IconButton
      testID="DialogueTopButton.PlayButton"
      image={isPlaying ? ImageAssets.PAUSE_ICON_OUTLINE : ImageAssets.PLAY_ICON}
      alt="dialogue button"
      color={common[50]}
      size={56}
      imageSize={icon.lg}
      backgroundColor={primary[500]}
      onPress={onPlayPress}
      style={{alignSelf: 'center', borderRadius: radius.round}}
    />
  );
}
