import {namedImages} from '@/images/namedImages';
import {InternetRequiredSheet} from '@/ui/sheets/InternetRequiredSheet';
import {LearnBottomSheetOptions} from '@/ui/sheets/LearnBottomSheetOptions';
import {useText} from '@/ui/texts/useLabels';
import {PictureNotice} from './PictureNotice';

/** Why a tap on the path could not do what the learner asked, or what the path shows. */
export function CourseProgressionNoticeSheets({
  isNoFlashcardsModalOpen,
  onDismissNoFlashcards,
  isGhostCrownsModalOpen,
  onGhostInfoModalClose,
  isDownloadModalShown,
  onDownloadModalClose,
}: {
  isNoFlashcardsModalOpen: boolean;
  onDismissNoFlashcards: () => void;
  isGhostCrownsModalOpen: boolean;
  onGhostInfoModalClose: () => void;
  isDownloadModalShown: boolean;
  onDownloadModalClose: () => void;
}) {
  const text = useText();
  return (
    <>
      <PictureNotice
        isOpen={isNoFlashcardsModalOpen}
        onClose={onDismissNoFlashcards}
        testID="CourseProgression.NoFlashcards.Modal"
        title={text('txt_no_flashcards_title')}
        image={namedImages.ILLUSTRATION_FLASHCARDS_EMPTY}
        alt="no flashcards illustration"
        text={text('txt_desc_no_flashcards')}
        primaryBtnText={text('btn_got_it')}
      />
      <PictureNotice
        isOpen={isGhostCrownsModalOpen}
        onClose={onGhostInfoModalClose}
        testID="CourseProgression.GhostCrowns.Modal"
        title={text('txt_ghost_crowns_modal_title')}
        image={namedImages.ILLUSTRATION_GHOST_CROWNS_MD}
        alt="ghost crowns illustration"
        text={text('txt_desc_ghost_crowns_modal_desc')}
        primaryBtnText={text('btn_close')}
      />
      {isDownloadModalShown ? (
        <LearnBottomSheetOptions
          title={text('txt_download_in_progress')}
          content={text('txt_download_in_progress_desc')}
          primaryBtnText={text('btn_got_it')}
          onPress={onDownloadModalClose}
          onClose={onDownloadModalClose}
        />
      ) : null}
      <InternetRequiredSheet />
    </>
  );
}
