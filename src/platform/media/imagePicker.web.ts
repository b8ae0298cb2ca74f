/** Browsers on phones draw nothing that is much larger. */
const LARGEST_SIDE = 2048;

export async function hasCamera(): Promise<boolean> {
  const devices = (await navigator.mediaDevices?.enumerateDevices()) ?? [];
  return devices.some(({kind}) => kind === 'videoinput');
}

export async function pickPhoto(): Promise<string | null> {
  return chooseFile({});
}

/** Browsers on phones open the camera; others let the learner choose a file. */
export async function takePhoto(_options: {quality: number}): Promise<string | null> {
  return chooseFile({capture: 'user'});
}

/** Draws it anew, for the file of a camera may tell where the photo was taken. */
export async function readPhoto(address: string): Promise<Blob> {
  const file = await (await fetch(address)).blob();
  if (file.type !== 'image/jpeg') return file;
  const photo = await createImageBitmap(file);
  const scale = Math.min(1, LARGEST_SIDE / Math.max(photo.width, photo.height));
  const canvas = document.createElement('canvas');
  canvas.width = photo.width * scale;
  canvas.height = photo.height * scale;
  canvas.getContext('2d')?.drawImage(photo, 0, 0, canvas.width, canvas.height);
  return new Promise((resolve, reject) => {
    const take = (drawn: Blob | null) =>
      drawn ? resolve(drawn) : reject(new Error("The photo can't be drawn"));
    canvas.toBlob(take, file.type, 0.9);
  });
}

function chooseFile(attributes: {capture?: string}): Promise<string | null> {
  return new Promise(resolve => {
    const input = Object.assign(document.createElement('input'), {
      type: 'file',
      accept: 'image/*',
      ...attributes,
    });
    input.addEventListener('change', () => {
      const file = input.files?.[0];
      resolve(file ? URL.createObjectURL(file) : null);
    });
    input.addEventListener('cancel', () => resolve(null));
    input.click();
  });
}
