-- When those who care for the baby are reminded of a planned dose.
alter table activities add remind_at timestamptz;
create index activities_remind on activities (remind_at) where remind_at is not null and status = 'pending';
-- The doses of a plan.
create index activities_plan on activities ((data #>> '{medicine,btMedicineId}')) where type = 'medicine';

-- A plan knows by itself where its days begin and what its medicine is, a dose to which day of the plan it belongs.
update records p set data = p.data || jsonb_build_object(
  'zone', coalesce((select timezone from users where id = p.user_id), 'UTC'),
  'dropped', '[]'::jsonb,
  'medicine', coalesce(
    (select m.data || jsonb_build_object('id', m.id, 'createdById', m.user_id) from records m
      where m.id = p.data ->> 'medicineId'),
    jsonb_build_object('id', p.data -> 'medicineId', 'name', p.data -> 'medicineName', 'refId', null,
      'medicineTypeString', coalesce(p.data ->> 'medicineTypeString', ''), 'isSystemDefined', p.data -> 'isSystemDefined',
      'compositionData', p.data -> 'compositionData', 'createdById', p.user_id)))
where p.kind = 'medicine_plan';
update activities a set data = jsonb_set(a.data, '{medicine,day}', to_jsonb(to_char(a.start_at at time zone (p.data ->> 'zone'),
  'YYYY-MM-DD')))
from records p where a.type = 'medicine' and p.id = a.data #>> '{medicine,btMedicineId}' and p.kind = 'medicine_plan'
  and p.data ->> 'frequency' <> 'as_needed';
