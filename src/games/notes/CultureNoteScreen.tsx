import {useState} from 'react';
import {View} from 'react-native';
import type {GameStepContext} from '@/exercise/contract';
import {GameType} from '@/exercise/frame/bottomKinds';
import {GamesBottomContainer} from '@/exercise/frame/GamesBottomContainer';
import {useRenderSpan} from '@/games/useRenderSpan';
import {useText} from '@/ui/texts/useLabels';
import {NotePage} from './NotePage';

type CultureNoteScreenProps = Pick<GameStepContext, 'setResultMode'> & {
  html: string;
  onFinish: () => void;
};

/** A culture note, done when the learner has read it to its end. */
export function CultureNoteScreen({html, setResultMode, onFinish}: CultureNoteScreenProps) {
  const text = useText();
  const [isRead, setIsRead] = useState(false);
  useRenderSpan('CultureNote');
  return (
    <View style={{flex: 1}}>
      <NotePage html={html} onScroll={setIsRead} />
      {isRead ? (
        <GamesBottomContainer
          gameType={GameType.CULTURE_NOTES}
          buttonText={text('btn_continue')}
          onPress={onFinish}
          cultureNoteProps={{setResultMode}}
        />
      ) : null}
    </View>
  );
}
