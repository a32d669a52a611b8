// TypeScript finds the types of the library once it is installed everywhere.
declare module 'expo-calendar';
