import {LearnBottomSheetOptions} from '@/ui/sheets/LearnBottomSheetOptions';
import {useText} from '@/ui/texts/useLabels';

/** Without internet nothing can be fetched. The learner may leave, or wait for it. */
export function ContentUpdatedSheet({onLeave}: {onLeave: () => void}) {
  const text = useText();
  return (
    <LearnBottomSheetOptions
      variant="basic"
      title={text('txt_content_updated')}
      content={text('txt_content_updated_desc')}
      primaryBtnText={text('btn_got_it')}
      onPress={onLeave}
      onClose={onLeave}
    />
  );
}
