import { randomUuid } from '@/core/base/randomUuid';
import { downloadFile } from '@/core/files/downloadFile';
import { files } from '@/platform/files/files';

const isDataAddress = (address: string) => address.includes('data:image/');

/** A picture travels inside the request, as a data address. */
export const dataAddressOf = (nameOrAddress: string, base64Data: string) =>
  `data:image/${extensionOf(nameOrAddress)};base64,${base64Data}`;

function extensionOf(nameOrAddress: string) {
  const [path = ''] = nameOrAddress.split('?');
  return path.slice(path.lastIndexOf('.') + 1);
}

/** The picture that the server has, so that it can be sent again. */
export async function convertImageUrlToBase64(address: string) {
  if (isDataAddress(address)) return address;
  const path = `${files.cacheFolder()}/team-${randomUuid()}.${extensionOf(address)}`;
  try {
    await downloadFile(address, path);
    return dataAddressOf(address, await files.readBase64(path));
  } finally {
    await files.remove(path);
  }
}
