/** Picked files that are still on their way to the server: they outlive a reload, a crash and an empty battery. */
export interface KeptFiles {
  keep(name: string, uri: string): Promise<void>;
  /** Where the file can be read now; nothing when it is gone. */
  find(name: string): Promise<string | undefined>;
  drop(names: string[]): Promise<void>;
  dropAll(): Promise<void>;
}
