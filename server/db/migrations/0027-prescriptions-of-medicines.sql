-- A medicine may have several: a private one makes no room for that of somebody who can't see it.
update records
set data = data - 'prescriptionId' || jsonb_build_object('prescriptionIds', jsonb_build_array(data -> 'prescriptionId'))
where kind = 'medicine_plan' and data ->> 'prescriptionId' is not null;
