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

export async function readPhoto(address: string): Promise<Blob> {
  return (await fetch(address)).blob();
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
