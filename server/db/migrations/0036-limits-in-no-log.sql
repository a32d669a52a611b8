-- Each save counts against a limit first, and needn't wait for the disk twice. After a crash all start anew.
alter table limits set unlogged;
