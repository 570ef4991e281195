interface SheetAction {
  text: string;
  isDestructive?: boolean;
  onPress: () => void;
}

export type ShowActionSheet = (cancelText: string, actions: SheetAction[], title?: string) => void;
