// The sandbox at its edition's address. SANDBOX_HOST=0.0.0.0 opens it to phones on the same network.
import { sandboxAddress } from './edition';
import { makeUsers } from './records/users';
import { startSandbox } from './startSandbox';

startSandbox({ port: Number(sandboxAddress.port), hostname: process.env.SANDBOX_HOST }).then(
  () => {
    console.log('Sign in as');
    for (const { role, userName, password } of makeUsers())
      console.log(`  ${role.padEnd(16)} ${userName.padEnd(10)} password ${password}`);
  },
  (error: Error) => {
    console.error(`The sandbox can't start at ${sandboxAddress.origin}: ${error.message}`);
    process.exit(1);
  },
);
