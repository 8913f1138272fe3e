-- Whether a guest counts for his inviter yet. Until now each did at once.
alter table invitations add column is_counted integer not null default 1;
