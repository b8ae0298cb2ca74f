import {BottomSheetOptions} from '@/ui/sheets/BottomSheetOptions';
import {InternetRequiredSheet} from '@/ui/sheets/InternetRequiredSheet';
import {LearnBottomSheetOptions} from '@/ui/sheets/LearnBottomSheetOptions';
import {useText} from '@/ui/texts/useLabels';
import {ModalGhostCrowns, ModalNoFlashcards} from './noticeBodies';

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
      <BottomSheetOptions
        variant="basic"
        testID="CourseProgression.NoFlashcards.Modal"
        isOpen={isNoFlashcardsModalOpen}
        onClose={onDismissNoFlashcards}
        title={text('txt_no_flashcards_title')}
        primaryBtnText={text('btn_got_it')}
        onPrimaryBtnPress={onDismissNoFlashcards}
      >
        <ModalNoFlashcards />
      </BottomSheetOptions>
      <BottomSheetOptions
        variant="basic"
        testID="CourseProgression.GhostCrowns.Modal"
        isOpen={isGhostCrownsModalOpen}
        onClose={onGhostInfoModalClose}
        title={text('txt_ghost_crowns_modal_title')}
        primaryBtnText={text('btn_close')}
        onPrimaryBtnPress={onGhostInfoModalClose}
      >
        <ModalGhostCrowns />
      </BottomSheetOptions>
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
