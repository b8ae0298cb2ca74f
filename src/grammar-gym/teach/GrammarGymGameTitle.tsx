import {useState} from 'react';
import {GameTitleControls} from '@/exercise/answers/GameTitleControls';
import {ImageAssets} from '@/images/imageAssets';
import {spacing} from '@/ui/theme/tokens';
import type {GrammarGymSection} from '../file/grammarGymFile';
import {useGrammarGymTimer} from '../timer/GrammarGymTimerProvider';
import {GrammarGymRuleSheet} from './GrammarGymRuleSheet';

/** Whoever reads the rules has all the time in the world. */
export function useGrammarGymRuleSheet() {
  const {pause, resume} = useGrammarGymTimer();
  const [isOpen, setIsOpen] = useState(false);
  return {
    isOpen,
    open() {
      setIsOpen(true);
      pause('ruleSheet');
    },
    close() {
      setIsOpen(false);
      resume('ruleSheet');
    },
  };
}

type GrammarGymGameTitleProps = {
  title: string;
  section: GrammarGymSection;
  onTipOpen: () => void;
};

/** What to do in a game, beside the way to its rule. */
export function GrammarGymGameTitle({title, section, onTipOpen}: GrammarGymGameTitleProps) {
  const {isOpen, open, close} = useGrammarGymRuleSheet();
  return (
    <>
      <GameTitleControls
        title={title}
        description={section.description || section.topic}
        trailingIcon={ImageAssets.ICON_INFO_24_LIGHT}
        trailingLabel={section.teach.heading}
        onClickTrailingIcon={() => {
          open();
          onTipOpen();
        }}
        containerStyle={{marginBottom: spacing.md}}
      />
      <GrammarGymRuleSheet teach={section.teach} isOpen={isOpen} onClose={close} />
    </>
  );
}
