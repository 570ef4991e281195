// Phones set the layout direction before the app's code starts.
export {};
