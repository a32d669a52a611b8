import type { FastifyInstance } from 'fastify';
import type { Settings } from '../settings';

/** By these files phones know which app may open links to `/open` in place of the browser. */
export function serveAppLinks(server: FastifyInstance, { iphoneApp, androidApp }: Settings) {
  if (iphoneApp) {
    const applinks = { details: [{ appIDs: [iphoneApp], components: [{ '/': '/open' }] }] };
    server.get('/.well-known/apple-app-site-association', () => ({ applinks }));
  }
  if (androidApp) {
    const [name, ...certificates] = androidApp.split(' ');
    const target = { namespace: 'android_app', package_name: name, sha256_cert_fingerprints: certificates };
    const relation = ['delegate_permission/common.handle_all_urls'];
    server.get('/.well-known/assetlinks.json', () => [{ relation, target }]);
  }
}
