-- The ids of requests to the support: people say them on the phone.
create sequence inquiry_numbers start 1001;
