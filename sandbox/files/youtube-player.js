// Stands in for the YouTube player: its calls and events, over one silent clip that plays for every id.
(() => {
  // `currentScript` is set only while the script first runs, so the address is worked out here,
  // against the script's own and not the page's.
  const clip = new URL('/video/extinguisher.mp4', document.currentScript.src).href;
  const PlayerState = { UNSTARTED: -1, ENDED: 0, PLAYING: 1, PAUSED: 2, BUFFERING: 3, CUED: 5 };

  function Player(place, { videoId = '', playerVars = {}, events = {} }) {
    const box = typeof place === 'string' ? document.getElementById(place) : place;
    const video = Object.assign(document.createElement('video'), {
      src: clip,
      controls: true,
      muted: true,
      // An artifact's video is watched for longer than the clip lasts.
      loop: videoId.startsWith('practice-'),
      playsInline: true,
      title: 'YouTube video player',
    });
    video.style.cssText = 'display: block; width: 100%; height: 100%; background: black';
    const playerInfo = { playerState: PlayerState.UNSTARTED, currentTime: 0, muted: true, playbackRate: 1 };
    // `events` is looked up at each call, so emptying it in `destroy` silences whatever the video
    // still reports.
    const tell = (event, data) => events[event]?.({ target: this, data });
    // The state is stored before the listener hears of it, so `getPlayerState` agrees with the
    // event.
    const enter = (state) => tell('onStateChange', (playerInfo.playerState = state));

    Object.assign(this, {
      playerInfo,
      // The browser may refuse to play; the rejected promise then becomes an event.
      playVideo: () => void video.play().catch(() => tell('onAutoplayBlocked')),
      pauseVideo: () => video.pause(),
      stopVideo: () => video.pause(),
      seekTo: (seconds) => (video.currentTime = seconds),
      // Only the flag changes. The video element itself stays muted.
      mute: () => (playerInfo.muted = true),
      unMute: () => (playerInfo.muted = false),
      isMuted: () => playerInfo.muted,
      getCurrentTime: () => video.currentTime,
      getDuration: () => video.duration,
      getVideoLoadedFraction: () => 1,
      getPlayerState: () => playerInfo.playerState,
      // It fills its box whatever the size.
      setSize() {},
      destroy() {
        // This goes first, because taking a playing video off the page pauses it.
        events = {};
        video.remove();
      },
    });

    video.onloadedmetadata = () => {
      playerInfo.duration = video.duration;
      tell('onReady');
      enter(PlayerState.UNSTARTED);
      if (playerVars.autoplay) this.playVideo();
    };
    video.onplaying = () => enter(PlayerState.PLAYING);
    // A video also pauses as it reaches its end, so `ended` tells the two apart.
    video.onpause = () => enter(video.ended ? PlayerState.ENDED : PlayerState.PAUSED);
    video.onerror = () => tell('onError', 5);
    box.append(video);
  }

  window.YT = { Player, PlayerState };
  // Called last, when `window.YT` is there for the page to use.
  window.onYouTubeIframeAPIReady?.();
})();
