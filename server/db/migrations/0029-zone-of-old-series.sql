-- Series from before their zone was kept: those who plan do so at home.
update appointments v set zone = coalesce(u.timezone, 'UTC')
from users u where u.id = v.user_id and v.is_series and v.zone is null;
