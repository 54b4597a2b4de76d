import { useState } from 'react';
import { Attachments } from '@/components/files/Attachments';
import { CameraView, readPhoto } from '@/components/files/CameraView';
import { ShowToastMessage } from '@/components/messages/toast';
import { getText } from '@/core/texts';
import type { PickedFile } from '@/platform/pick';
import type { VisitDraft } from './visitForm';

type OnPicked = (uri: string, photo: PickedFile) => void;

/** The photos of a visit. Files can only be added with the camera. */
export const VisitPhotos = ({ draft }: { draft: VisitDraft }) => {
  const [onPicked, setOnPicked] = useState<OnPicked>();
  const close = () => setOnPicked(undefined);

  const take = async (uri: string, photo: Promise<PickedFile>) => {
    close();
    try {
      onPicked?.(uri, await photo);
    } catch {
      ShowToastMessage(getText('fileNotKept'));
    }
  };

  return (
    <>
      <Attachments
        draft={draft}
        title={getText('addAttachments')}
        info={getText('docInfo')}
        openPicker={(next) => setOnPicked(() => next)}
      />
      {onPicked ? (
        <CameraView
          isFullMetaDataRequired
          onBackPress={close}
          onCapturePress={(_, uri, capture) => take(uri, readPhoto(uri, capture))}
        />
      ) : null}
    </>
  );
};
