-- By a seal with the key that lies there. Files that are stored in another folder open for nobody.
create table folder_of_files (is_only boolean primary key default true check (is_only), seal text not null);
