import { useEffect, useRef, useState, type CSSProperties, type SyntheticEvent } from 'react';
import { StyleSheet, View } from 'react-native';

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
  const waiting = useRef<HTMLImageElement>(null);

  function onError() {
    props.onError?.();
    props.onLoadEnd?.();
  }

  function onLoad({ currentTarget: picture }: SyntheticEvent<HTMLImageElement>) {
    if (waiting.current) waiting.current.hidden = true;
    if (fadeMs) picture.animate({ opacity: [0, 1] }, fadeMs);
    props.onLoad?.();
    props.onLoadEnd?.();
  }

  const address = useReadableAddress(source, onError);

  // The keys give a reused row new elements: an <img> keeps its last picture until the next has come.
  return (
    <View style={[styles.frame, style]} testID={testID}>
      {placeholder ? (
        <img
          key={`before ${address}`}
          ref={waiting}
          src={addressOf(placeholder)}
          alt=""
          style={filling(placeholderFit)}
        />
      ) : null}
      {address ? (
        <img
          key={address}
          src={address}
          alt={accessibilityLabel}
          draggable={false}
          style={tintColor ? tinted(address, fit, tintColor) : filling(fit)}
          onLoad={onLoad}
          onError={onError}
        />
      ) : null}
    </View>
  );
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

const filling = (objectFit: PictureFit): CSSProperties => ({
  position: 'absolute',
  width: '100%',
  height: '100%',
  objectFit,
});

/** The picture itself is pushed out of sight, and masks a ground in the colour. */
const tinted = (address: string, fit: PictureFit, background: string): CSSProperties => ({
  ...filling(fit),
  objectPosition: '-9999px',
  background,
  mask: `url(${JSON.stringify(address)}) center / ${fit === 'cover' ? 'cover' : 'contain'} no-repeat`,
});

const styles = StyleSheet.create({ frame: { overflow: 'hidden' } });
