import {
  useEffect,
  useLayoutEffect,
  useRef,
  useState,
  type CSSProperties,
  type RefObject,
  type SyntheticEvent,
} from 'react';
import { View } from 'react-native';

import { addressOf, type CachedImageProps, type PictureFit, type PictureSource } from './CachedImageProps';

/**
 * A plain <img>. The library's image measures itself and redraws when it has loaded, which doubles what
 * a row of a long list costs here.
 */
export function CachedImage(props: CachedImageProps) {
  const {
    source,
    fit,
    placeholder,
    placeholderFit,
    fadeMs,
    tintColor,
    style,
    accessibilityLabel = '',
    testID,
  } = props;
  const picture = useRef<HTMLImageElement>(null);
  const waiting = useRef<HTMLImageElement>(null);

  function onError() {
    // A browser doesn't tell why.
    props.onError?.(true);
    props.onLoadEnd?.();
  }

  function onLoad({ currentTarget }: SyntheticEvent<HTMLImageElement>) {
    showOneOf(picture.current, waiting.current);
    if (fadeMs) crossFade(picture, waiting, fadeMs);
    props.onLoad?.({ width: currentTarget.naturalWidth, height: currentTarget.naturalHeight });
    props.onLoadEnd?.();
  }

  const address = useReadableAddress(source, onError);

  // An <img> keeps its last picture until the next has come, which in a reused row is another item's.
  useLayoutEffect(() => showOneOf(picture.current, waiting.current), [address]);

  return (
    <View style={style} testID={testID}>
      {placeholder ? (
        <img ref={waiting} src={addressOf(placeholder)} alt="" style={filling(placeholderFit)} />
      ) : null}
      {address ? (
        <img
          ref={picture}
          src={address}
          alt={accessibilityLabel}
          draggable={false}
          style={tintColor ? tinted(address, fit, tintColor) : filling(fit, props.blurRadius)}
          onLoad={onLoad}
          onError={onError}
        />
      ) : null}
    </View>
  );
}

/** The picture once it has come, the placeholder until then. */
function showOneOf(picture: HTMLImageElement | null, placeholder: HTMLImageElement | null) {
  const hasCome = !!picture?.complete;
  if (picture) picture.style.opacity = hasCome ? '' : '0';
  if (placeholder) placeholder.hidden = hasCome;
}

type ImageRef = RefObject<HTMLImageElement | null>;

/** As on phones: the placeholder goes while the picture comes, with no blank in between. */
function crossFade(picture: ImageRef, placeholder: ImageRef, duration: number) {
  picture.current?.animate({ opacity: [0, 1] }, duration);
  if (!placeholder.current) return;
  placeholder.current.hidden = false;
  // By then the row may have been reused for an item without a picture.
  const fade = placeholder.current.animate({ opacity: [1, 0] }, duration);
  fade.onfinish = () => showOneOf(picture.current, placeholder.current);
}

/** An <img> sends no headers: such a picture is fetched, and shown from memory. */
function useReadableAddress(source: PictureSource | undefined, onError: () => void) {
  const address = addressOf(source);
  const headers = typeof source === 'object' && source.headers && JSON.stringify(source.headers);
  const [fetched, setFetched] = useState<{ address: string; local: string }>();

  useEffect(() => {
    if (!address || !headers) return;
    const leaving = new AbortController();
    fetch(address, { headers: JSON.parse(headers), signal: leaving.signal })
      .then((answer) => (answer.ok ? answer.blob() : Promise.reject(answer.status)))
      .then((blob) => {
        const local = URL.createObjectURL(blob);
        leaving.signal.onabort = () => URL.revokeObjectURL(local);
        setFetched({ address, local });
      })
      .catch(() => leaving.signal.aborted || onError());
    return () => leaving.abort();
    // eslint-disable-next-line react-hooks/exhaustive-deps -- A new listener is no reason to fetch again.
  }, [address, headers]);

  if (!headers) return address;
  return fetched && fetched.address === address ? fetched.local : undefined;
}

const filling = (objectFit: PictureFit, blurRadius?: number): CSSProperties => ({
  position: 'absolute',
  width: '100%',
  height: '100%',
  objectFit,
  borderRadius: 'inherit',
  filter: blurRadius ? `blur(${blurRadius}px)` : undefined,
});

/** The picture itself is pushed out of sight, and masks a ground in the colour. */
const tinted = (address: string, fit: PictureFit, background: string): CSSProperties => ({
  ...filling(fit),
  objectPosition: '-9999px',
  background,
  mask: `url(${JSON.stringify(address)}) center / ${fit === 'cover' ? 'cover' : 'contain'} no-repeat`,
});
