#!/bin/sh
# Makes the sandbox's practice videos with ffmpeg: four seconds as a file, and as a stream in three qualities.
# Each quality shows its own height, and the sound is a rendition of its own, as streaming services send it.
set -e
cd "$(dirname "$0")/../.."

OUT=sandbox/assets/video
FONT=node_modules/@expo-google-fonts/nunito-sans/700Bold/NunitoSans_700Bold.ttf
PICTURE='gradients=s=1280x720:d=4:r=20:c0=0x1f6fb2:c1=0x39b8a6:x0=0:y0=0:x1=1279:y1=719:speed=0.03'
SOUND='sine=frequency=330:duration=4,volume=0.1'
CODECS='-c:v libx264 -preset veryslow -crf 26 -pix_fmt yuv420p -g 20 -sc_threshold 0 -c:a aac -b:a 24k'

text() { echo "drawtext=fontfile=$FONT:fontcolor=white:text='$1':fontsize=h/$2:x=$3:y=$4"; }
scene() {
  echo "scale=-2:$1,$(text 'Practice video' 9 h/12 h/12),$(text "$1p" 14 w-tw-h/12 h/10),$(text '0\:0%{eif\:t\:d}' 14 h/12 h-th-h/8)"
}
make() { ffmpeg -loglevel error -y -f lavfi -i "$PICTURE" -f lavfi -i "$SOUND" $CODECS "$@"; }

rm -rf $OUT/practice
mkdir -p $OUT/practice

make -vf "$(scene 360)" -movflags +faststart $OUT/practice.mp4

make -filter_complex "[0]split=3[a][b][c];[a]$(scene 720)[high];[b]$(scene 360)[middle];[c]$(scene 180)[low]" \
  -map '[high]' -map '[middle]' -map '[low]' -map 1 -maxrate:v:0 400k -maxrate:v:1 200k -maxrate:v:2 100k -bufsize 800k \
  -var_stream_map 'v:0,agroup:sound,name:720p v:1,agroup:sound,name:360p v:2,agroup:sound,name:180p a:0,agroup:sound,default:yes,name:sound' \
  -f hls -hls_time 2 -hls_playlist_type vod -hls_segment_type fmp4 -hls_fmp4_init_filename '%v-init.mp4' \
  -hls_segment_filename "$OUT/practice/%v-%d.m4s" -master_pl_name master.m3u8 "$OUT/practice/%v.m3u8"

# The same qualities from the lowest up: the app offers a choice only when a list ends with 360 lines or more.
{
  head -n 3 $OUT/practice/master.m3u8
  for quality in 180p 360p 720p; do grep -B 1 "^$quality" $OUT/practice/master.m3u8; done
} >$OUT/practice/rising.m3u8
