import { View } from 'react-native';

import { AppStatusBar, BarStyle } from '@/components/screen/AppStatusBar';
import { CommonStyles } from '@/components/styles/CommonStyles';

import { ClassTopBar, OpenInBrowserLink } from '../OutsideClass';

interface Props {
  title?: string;
  onClose: () => void;
  onOpenRecording: () => void;
}

/** The class is over, and its recording is a matter for the phone's browser. */
export const RecordedClass = ({ title, onClose, onOpenRecording }: Props) => (
  <View style={[CommonStyles.flex, CommonStyles.bgColor]}>
    <AppStatusBar translucent barStyle={BarStyle.DARK} />
    <ClassTopBar name={title} onClose={onClose} />
    <OpenInBrowserLink onPress={onOpenRecording} />
  </View>
);
