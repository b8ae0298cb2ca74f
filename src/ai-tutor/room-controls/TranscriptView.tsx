import {Fragment, type ReactNode, useRef} from 'react';
import {ScrollView, View} from 'react-native';
import {WIDGET_ANCHOR_TOP} from '@/ai-tutor/room/practice-session/practiceTypes';
import type {TranscriptLine} from '@/ai-tutor/room/transcript/transcriptLine';
import {spacing} from '@/ui/theme/tokens';
import {AITutorTranscriptRow} from './AITutorTranscriptRow';

type TranscriptViewProps = {
  /** In the order of time. */
  allTranscriptions: readonly TranscriptLine[];
  footer?: ReactNode;
  /** The line that the footer follows. It stands at the end without one, also when that line has gone. */
  footerAfterId?: string | null;
  /** Room for what lies over the end of the list. */
  bottomClearance?: number;
  /** How the learner's lines are written in Latin letters, by their ids. */
  learnerRomanisations?: ReadonlyMap<string, string>;
};

/** The conversation so far; its end stays in sight. */
export function TranscriptView({
  allTranscriptions,
  footer,
  footerAfterId,
  bottomClearance = 104,
  learnerRomanisations,
}: TranscriptViewProps) {
  const list = useRef<ScrollView>(null);
  const isAtTop = footerAfterId === WIDGET_ANCHOR_TOP;
  const isInside = allTranscriptions.some(({id}) => id === footerAfterId);
  return (
    <ScrollView
      ref={list}
      showsVerticalScrollIndicator
      onContentSizeChange={() => list.current?.scrollToEnd({animated: true})}
      style={{flex: 1, width: '100%'}}
      contentContainerStyle={{gap: spacing.md, padding: spacing.md}}
    >
      {isAtTop ? footer : null}
      {allTranscriptions.map(({id, isUser, message}, index) => (
        <Fragment key={id}>
          <AITutorTranscriptRow
            index={index}
            isUser={isUser}
            message={message}
            transcript={isUser ? learnerRomanisations?.get(id) : undefined}
            showTranslation={false}
          />
          {id === footerAfterId ? footer : null}
        </Fragment>
      ))}
      {isAtTop || isInside ? null : footer}
      <View style={{height: bottomClearance}} />
    </ScrollView>
  );
}
