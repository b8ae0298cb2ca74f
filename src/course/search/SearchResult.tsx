import {selectShapedContentProgress} from '@/content/selectors/unitContent';
import {ListUnitLarge} from '@/curriculum/badges/ListUnitLarge';
import {dialogueCoverImages} from '@/images/dialogueCoverImages';
import {unitCoverImages} from '@/images/unitCoverImages';
import {useAppSelector} from '@/store/hooks';
import {profileProgressSelectors} from '@/store/slices/profileProgress';
import type {SearchEntry} from './searchEntries';

type Props = {entry: SearchEntry; onPress: () => void};

/** A unit with the learner's crowns, or a dialogue with its check mark. */
export function SearchResult(props: Props) {
  if (props.entry.isHidden) return null;
  return props.entry.kind === 'dialogue' ? (
    <DialogueResult {...props} />
  ) : (
    <UnitResult {...props} />
  );
}

function UnitResult({entry: {kind, number, title}, onPress}: Props) {
  const isUniqueCourse = kind === 'uniqueCourse';
  const [crowns, totalCrowns] = useAppSelector(state =>
    selectShapedContentProgress(state, isUniqueCourse),
  );
  const earnedCrowns = crowns[number] ?? 0;
  return (
    <ListUnitLarge
      unitNumber={number}
      title={title}
      image={unitCoverImages[isUniqueCourse ? 0 : number]}
      earnedCrowns={earnedCrowns}
      totalCrowns={totalCrowns}
      progress={(earnedCrowns / totalCrowns) * 100 || 0}
      onPress={onPress}
    />
  );
}

function DialogueResult({entry: {number, title}, onPress}: Props) {
  const finished = useAppSelector(profileProgressSelectors.selectChatbotProgress);
  return (
    <ListUnitLarge
      mode="dialog"
      unitNumber={number}
      title={title}
      image={dialogueCoverImages[number]}
      isFinished={finished.includes(number)}
      onPress={onPress}
    />
  );
}
