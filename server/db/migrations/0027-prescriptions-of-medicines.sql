-- A medicine may have several: a private one makes no room for that of somebody who can't see it.
update records
set data = data - 'prescriptionId'
  || jsonb_build_object('prescriptionIds', jsonb_path_query_array(data, '$.prescriptionId ? (@ != null)'))
where kind = 'medicine_plan' and jsonb_exists(data, 'prescriptionId');
