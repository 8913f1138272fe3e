-- A footballer passed on to a friend stood in the history as collected. Those of before are known by the present that he became.
alter table box add column given integer not null default 0;
update box set given = 1
where received_at is not null and sold = 0 and exists (
    select 1 from box as present
    where present.send_user_id = box.user_id and present.reason_id = 6 and present.stored_at = box.received_at
        and present.target_type = box.target_type and present.target_id = box.target_id);
