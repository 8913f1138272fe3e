-- Players share a cup group when they can field about the same, and no longer by their leagues. Those become what their clubs are worth.
alter table cup_groups rename column league to strength;
update cup_groups set strength = 325 + 20 * strength;
